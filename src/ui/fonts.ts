/** The font families that a build can carry, as the phone knows them. Screens use the phone's own font at present. */
export const Fonts = {
  SanFranciscoDisplay_Bold: 'SanFranciscoDisplay-Bold',
  SanFranciscoDisplay_Light: 'SanFranciscoDisplay-Light',
  SanFranciscoDisplay_Medium: 'SanFranciscoDisplay-Medium',
  SanFranciscoDisplay_Regular: 'SanFranciscoDisplay-Regular',
  SanFranciscoDisplay_Semibold: 'SanFranciscoDisplay-Semibold',
  sansation_regular: 'Nunito-Regular',
  spacemono_bold: 'spacemono-bold',
  spacemono_regular: 'spacemono-regular',
  spacemono_italic: 'spacemono-italic',
  spacemono_boldItalic: 'spacemono-boldItalic',
};
