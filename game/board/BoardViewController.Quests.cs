/*
 * Passes each throw on to the quest trackers it counts for.
 */
namespace Wendlow;

/// What a throw means to quests.
partial class BoardViewController
{
    public QuestAssets Quests { get; set; } = null!;

    void CountForQuests(Throw roll)
    {
        // Counts once a throw, whether she passes the start or lands on it.
        if (roll.Path.Any(IsStart))
            Quests.PassGoTracker.TriggerQuests();
        Quests.RollDiceTracker.TriggerQuests();
        Quests.DiceTotalTracker.TriggerQuests(roll.Value);
        // Faces count from 1 and the list from 0: a 3 triggers the tracker at index 2.
        Quests.FaceTrackers.ElementAtOrDefault(roll.Value - 1)?.TriggerQuests();
    }
}
