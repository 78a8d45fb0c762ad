namespace Wendlow;

/// A ladder of goals, as buttons and banners see it without knowing the kind of pass.
public interface IPassContent
{
    /// What each tier asks on top of those before it.
    List<int> GetTierGoals();

    /// The last tier that is complete; -1 before the first.
    int GetCurrentTier(int amount);

    /// The tier that she works on, or the last one when all are complete.
    int GetNextTierIndex(int amount);

    /// The tier that she works on, and how far she is in it; a finished pass is full.
    (int Current, int Goal, int Tier) ProgressInTier(int amount);

    /// The points within a tier, for the passes themselves: each kind counts the tiers in its own way. All others ask `ProgressInTier`.
    int GetCurrentAmount(int amount, int currentTierIndex);
}
