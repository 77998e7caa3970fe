import type { Id } from '@/core/login';

/** A certificate that the school has issued to a student. */
export interface IssuedCertificateRecord {
  certificate_id: Id;
  certificate_issue_date?: string | null;
  CertificateRef?: { certificate_name?: string } | null;
}

/** What a certificate says, and who issues it. */
export interface CertificateDocumentRecord {
  InstitutionDetailsRef?: { logo?: string; name?: string; address?: string; phone?: string } | null;
  CertificateRef?: { certificate_name?: string } | null;
  certificate_template?: string | null;
  certificate_subtype?: string | null;
}

export interface CertificateBag {
  title: string;
  register_number?: string;
  data: CertificateDocumentRecord;
  schoolimage?: string;
  firstname?: string;
  lastname?: string;
  fathername?: string;
  certificateType?: string | null;
}
