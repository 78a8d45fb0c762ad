namespace Vistrel;

/// Marks a step after which a tutorial remembers how far the player is.
public interface ISavingSequenceStep;
