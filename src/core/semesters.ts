let known = true;

/** Whether the way to a section leads through the semesters of a class that is taught in them. */
export const knowsSemesters = () => known;

/** Another client of the same school may know none. */
export const bindSemesters = (knows: boolean) => {
  known = knows;
};
