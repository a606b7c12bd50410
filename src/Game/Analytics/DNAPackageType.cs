namespace QProject;

public enum DNAPackageType { ITEM = 0, REAL_CURRENCY = 1, VIRTUAL_CURRENCIES = 2, VIRTUAL_ITEM = 3 }
