namespace QProject;

/// <summary>What a live event is about: crates that cost tokens, or a ladder that they climb. Others switch off what belongs to a form.</summary>
public enum EventForm { FORM1 = 1, FORM2 = 2 }
