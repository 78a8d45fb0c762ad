namespace Tallymar;

/// Goals one after the other, for views that show the way from one to the next.
public interface ITierConfig
{
    /// The look of the tier that `CurrentTierIndex` gives for this amount. A tiered currency gives the tier's first one where the place has none.
    IItemVisualConfig? GetTierVisualConfig(float amount, string context);

    /// The looks of the tier before and of the one after. A tiered currency gives those of one tier further on.
    IItemVisualConfig? GetPreviousTierVisualConfig(float amount);
    IItemVisualConfig? GetNextTierVisualConfig(float amount);

    int PreviousTierIndex(float amount);

    /// The first goal that is not reached; the last one when all are. Only the knowledge of a city gives the last one that is reached.
    int CurrentTierIndex(float amount);

    int NextTierIndex(float amount);

    /// How many goals lie behind.
    int TiersReached(float amount);

    float TierGoal(int tierIndex);
    bool MaxTierReached(float amount);

    /// What has been gained since the last goal, and how far the next one is from it.
    (float Progress, float Span) TierProgress(float amount);
}
