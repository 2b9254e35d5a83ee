export const PdfView = () => null;
