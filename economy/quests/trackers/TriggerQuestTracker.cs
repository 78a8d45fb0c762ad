namespace Tallymar;

/// Counts a moment that the game reports: a throw, an answer, a journey. It is also a currency, whose balance is the count of a lifetime.
public sealed class TriggerQuestTracker : CurrencyItemConfig, IQuestTracker
{
    readonly List<QuestItem> _questItems = [];
    Economy? _questEconomy;
    Economy? _mainEconomy;

    public Picture? QuestIcon { get => field ?? ItemVisualConfigs.FirstOrDefault()?.Icon; set; }

    /// Shown as it stands. Unless set, its name as a currency.
    public string QuestTitle { get => field ?? ItemVisualConfigs.FirstOrDefault()?.GetName(0) ?? ""; set; }

    /// A term whose text has the progress as {0} and the goal as {1}.
    public string QuestDescription { get; set; } = "";

    public ItemVisualsHandle? ItemVisualsHandle { get; set; }

    /// Hears of the first of its quests, and can ask the `QuestSystem` for the others.
    public Action<IQuestTracker, int, int>? QuestProgressAction { get; set; }

    public void Init(Economy questEconomy, Economy mainEconomy)
    {
        _questItems.Clear();
        _questEconomy = questEconomy;
        _mainEconomy = mainEconomy;
    }

    public void RegisterQuest(QuestItem questItem) => _questItems.Add(questItem);

    public void UnregisterQuest(QuestItem questItem) => _questItems.Remove(questItem);

    public Picture? GetQuestIcon(QuestItem questItem) => QuestIcon;

    public Picture? GetCollectionIcon(QuestItem questItem) => QuestIcon;

    public Picture? GetRewardIcon(QuestItem questItem, Economy economy) => ItemVisualsHandle.RewardIcon(questItem, economy);

    public string GetQuestTitle(QuestItem questItem) => QuestTitle;

    public string GetQuestDescription(QuestItem questItem) => questItem.Describe(QuestDescription);

    /// The moment has come so many times more: for the count of a lifetime, and for each of the quests.
    public void TriggerQuests(int amount = 1)
    {
        UpdateCounter(count => (int)Math.Min(int.MaxValue, (long)count + amount));
        Advance(_ => amount);
    }

    public void TriggerQuestsAddValue(int amount) => TriggerQuests(amount);

    /// For runs, such as right answers in a row: the count follows the value, quests keep the best that they have seen.
    public void TriggerQuestsSetValue(int amount)
    {
        UpdateCounter(_ => amount);
        Advance(quest => quest.Amount < amount ? amount - quest.Amount : null);
    }

    /// Corrects the progress of all quests, also downwards. The lifetime's count stays, and the listener hears nothing.
    public void SetQuests(int amount)
    {
        foreach (var quest in _questItems.ToArray())
            _questEconomy?.AddProgress(quest, amount - quest.Amount);
    }

    void UpdateCounter(Func<int, int> next)
    {
        if (_mainEconomy?.GetItem(_mainEconomy.GetFactory(TypeName)) is not { } counter)
            return;
        counter.Amount = next(counter.Amount);
        _mainEconomy.UpdateItem(counter);
    }

    void Advance(Func<QuestItem, int?> step)
    {
        (int Before, int After)? first = null;
        // A listener may end or start quests meanwhile.
        foreach (var quest in _questItems.ToArray())
        {
            var before = quest.Amount;
            if (step(quest) is { } progress)
                _questEconomy?.AddProgress(quest, progress);
            first ??= (before, quest.Amount);
        }
        if (first is { } told)
            Guard.CallAll(QuestProgressAction, this, told.Before, told.After);
    }
}
