namespace QProject;

public enum DNAUIType { NONE = 0, BUTTON = 1, LABEL = 2, SCROLLBAR = 3, SPRITE = 4 }
