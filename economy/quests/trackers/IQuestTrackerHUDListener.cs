namespace Tallymar;

/// Shows the player that a quest has advanced.
public interface IQuestTrackerHUDListener
{
    void UpdatedProgress(IQuestTracker questTracker, int preUpdatedProgress, int updatedProgress);
}
