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

    /// The points within a tier. The travel pass wants the current tier plus one, a grouped pass the next tier plus one.
    int GetCurrentAmount(int amount, int currentTierIndex);
}
