namespace Tallymar;

/// All quests of the player, kept as the items of a small economy of their own. Trackers advance them; screens start, claim and end them.
public sealed class QuestSystem
{
    const string PageName = "QuestSystem";

    readonly Economy _mainEconomy;
    readonly QuestTransactor _transactor;
    readonly List<IQuestTracker> _questTrackers = [];
    readonly Dictionary<string, IQuestTracker> _questTrackerMap = [];
    Action<QuestItem?>? _onQuestUpdated;

    public QuestSystem(
        ISaveData saveData,
        IEnumerable<IQuestTracker> questTrackers,
        IEnumerable<QuestPlacementConfig> itemConfigs,
        IEnumerable<IQuestConditionConfig> staticItems,
        Economy mainEconomy)
    {
        _mainEconomy = mainEconomy;
        _transactor = new(PageName, staticItems);
        _transactor.Init(saveData, PageName);
        QuestEconomy.Init(itemConfigs, [_transactor], []);
        QuestEconomy.RegisterItemUpdatedCallback(TellUpdated);
        foreach (var tracker in questTrackers)
        {
            tracker.Init(QuestEconomy, mainEconomy);
            _questTrackers.Add(tracker);
            _questTrackerMap[tracker.TypeName] = tracker;
        }
        foreach (var quest in GetQuests(null))
            if (FollowerOf(quest) is { } tracker)
                tracker.RegisterQuest(quest);
            else
                _transactor.Drop(quest);
    }

    public Economy QuestEconomy { get; } = new();

    public void StartQuests(IEnumerable<IQuestConditionConfig> conditionConfigs, QuestPlacementConfig placementConfig)
    {
        foreach (var condition in conditionConfigs)
            if (placementConfig.Create(0) is QuestItem quest)
            {
                quest.Condition = condition;
                StartQuest(quest);
            }
    }

    /// One that no tracker can advance is logged and not started.
    public void StartQuest(QuestItem questItem)
    {
        // A static quest is there only once: the stored one takes the progress, and is the one to follow.
        var stored = _transactor.Find(questItem);
        if (stored != null)
            TrackerOf(stored)?.UnregisterQuest(stored);
        if (FollowerOf(stored ?? questItem) is not { } tracker)
            return;
        QuestEconomy.AddItem(questItem);
        tracker.RegisterQuest(stored ?? questItem);
    }

    /// Ends the quest, whatever its progress, and gives nothing. A static one stays, without its progress but with its mark:
    /// it counts again once it or the game is started anew, and is never paid twice.
    public void CompleteQuest(QuestItem questItem)
    {
        QuestEconomy.RemoveItem(questItem);
        TrackerOf(questItem)?.UnregisterQuest(questItem);
    }

    public void UpdateQuest(QuestItem questItem)
    {
        if (_transactor.Find(questItem) is { } stored && stored != questItem)
        {
            TrackerOf(stored)?.UnregisterQuest(stored);
            FollowerOf(questItem)?.RegisterQuest(questItem);
        }
        QuestEconomy.UpdateItem(questItem);
    }

    /// Marks a completed quest and hands out its reward, once; the caller pays it before it awaits anything. Null when nothing is due.
    public IEconomyItem? Claim(QuestItem questItem)
    {
        if (_transactor.Find(questItem) is not { Completed: true, Claimed: false } quest || quest.Condition?.GetReward(_mainEconomy) is not { } reward)
            return null;
        quest.SetClaimed(this, true);
        return reward;
    }

    /// In the order of their start, static ones last. Without a placement, all quests.
    public IReadOnlyList<QuestItem> GetQuests(QuestPlacementConfig? questPlacementConfig) =>
        [.. _transactor.GetItems().Where(quest => questPlacementConfig == null || quest.TypeName == questPlacementConfig.TypeName)];

    /// Also those whose reward has been claimed.
    public IEnumerable<QuestItem> GetCompletedQuests(QuestPlacementConfig? questPlacementConfig) =>
        GetQuests(questPlacementConfig).Where(quest => quest.QuestCompleted);

    /// The tracker's quests that are still open with so much more progress. Minus the step just made gives those that were open before it.
    public List<QuestItem> GetActiveTrackerQuests(IQuestTracker tracker, QuestPlacementConfig? questPlacementConfig, int amount) =>
    [
        .. GetQuests(questPlacementConfig).Where(quest => quest.Condition?.ConditionTypeName == tracker.TypeName && !quest.QuestCompletedAfterProgress(amount)),
    ];

    public Picture? GetQuestIcon(QuestItem questItem) => DescriberOf(questItem)?.GetQuestIcon(questItem);

    public Picture? GetCollectionIcon(QuestItem questItem) => DescriberOf(questItem)?.GetCollectionIcon(questItem);

    public Picture? GetRewardIcon(QuestItem questItem, Economy economy) => DescriberOf(questItem)?.GetRewardIcon(questItem, economy);

    public string GetQuestTitle(QuestItem questItem) => DescriberOf(questItem)?.GetQuestTitle(questItem) ?? "";

    public string GetQuestDescription(QuestItem questItem) => DescriberOf(questItem)?.GetQuestDescription(questItem) ?? "";

    /// The callback gets the first quest of the placement in which a quest has changed, whichever that was; null when the last one is gone.
    public void RegisterOnQuestUpdatedCallback(Action<QuestItem?> callback) => _onQuestUpdated += callback;

    /// Takes back what `RegisterOnQuestUpdatedCallback` was given.
    public void UnregisterOnQuestCompletedCallback(Action<QuestItem?> callback) => _onQuestUpdated -= callback;

    public void SetupQuestFollower(IQuestTrackerHUDListener questTrackerHUDListener)
    {
        foreach (var tracker in _questTrackers)
            tracker.QuestProgressAction += questTrackerHUDListener.UpdatedProgress;
    }

    void TellUpdated(IEconomyItem? item, IItemFactory placement, int change) => Guard.CallAll(_onQuestUpdated, item as QuestItem);

    /// Quests outlive versions of the game, and with them their trackers and kinds of conditions.
    IQuestTracker? FollowerOf(QuestItem quest)
    {
        if (TrackerOf(quest) is { } tracker && (tracker is not ItemQuestTracker || quest.Condition is EconomyQuestConfig))
            return tracker;
        Log.Error($"No tracker advances the quest \"{quest.Condition?.GetId()}\" of {quest.TypeName}, so it is left out.");
        return null;
    }

    // Nothing forbids two trackers of one name, though this game has none. Then the later one counts progress, and the earlier one describes the quest.

    IQuestTracker? TrackerOf(QuestItem quest) => _questTrackerMap.GetValueOrDefault(quest.Condition?.ConditionTypeName ?? "");

    IQuestTracker? DescriberOf(QuestItem quest) => _questTrackers.Find(tracker => tracker.TypeName == quest.Condition?.ConditionTypeName);
}
