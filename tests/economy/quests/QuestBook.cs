/*
 * Sets up a quest system over a small economy of cash, dice and throws, and rebuilds both from the
 * saved document on demand. Restart does this, for the constructor too: it saves the old pages,
 * lets a caller alter the stored quests, and makes the economy before the quests that need it.
 * Quest items fetched earlier belong to the old system, so callers have to fetch them again.
 */
using Newtonsoft.Json.Linq;
using Tallymar;
using Wendlow;

namespace Tests.Economies;

/// Quests on throws and on cash, saved through the player's document as in the game.
sealed class QuestBook
{
    readonly WendlowUserData _document = new();
    SavePages? _pages;

    public QuestBook() => Restart();

    public CurrencyItemConfig Cash { get; } = new() { TypeName = "Cash" };
    public CurrencyItemConfig Dice { get; } = new() { TypeName = "Dice" };
    public TriggerQuestTracker Rolls { get; } = new() { TypeName = "Rolls", QuestDescription = "Quests/Rolls" };
    public ItemQuestTracker Money { get; } = new() { TypeName = "Money" };
    public QuestPlacementConfig Daily { get; } = new() { TypeName = "Daily" };
    public QuestPlacementConfig Weekly { get; } = new() { TypeName = "Weekly" };
    public List<IQuestConditionConfig> Static { get; } = [];

    public Economy Economy { get; private set; } = null!;
    public QuestSystem Quests { get; private set; } = null!;

    /// <summary>
    /// A tree parsed from written text, so changes to it reach the document only when Restart puts
    /// it back.
    /// </summary>
    public JToken Page => Json.Tree(Json.Write(_document.Currencies!["QuestSystem"]));
    public int[] Progress => [.. Quests.GetQuests(null).Select(quest => quest.Amount)];

    public static TriggerQuestConfig Roll(int times, string reward = "Dice") =>
        new() { TriggerName = "Rolls", TargetAmount = times, RewardItem = new(reward, 10) };

    public static EconomyQuestConfig OfCash(EconomyQuestType kind, int target = 500) =>
        new() { TriggerName = "Money", ItemTypeName = "Cash", QuestType = kind, TargetAmount = target, RewardItem = new("Dice", 10) };

    public void Start(params IQuestConditionConfig[] conditions) => Quests.StartQuests(conditions, Daily);

    /// Saves, and begins anew with what was saved, or with what has become of the page meanwhile.
    public void Restart(Action<JToken>? change = null)
    {
        _pages?.CopyToDocument();
        // Null on the first start and when the page is altered; the comparison at the end then
        // sets the document against itself and demands nothing.
        var before = _pages == null || change != null ? null : Json.Write(_document.Currencies);
        if (change != null)
        {
            var page = Page;
            change(page);
            _document.Currencies!["QuestSystem"] = page;
        }
        _pages = new(() => _document, () => { });
        var quests = new QuestsDependencyInjector { ItemTrackerConfigs = [Money], TriggerTrackerConfigs = [Rolls], QuestPlacementConfigs = [Daily, Weekly] };
        var balances = new CurrencyUserDataItemTransactor();
        balances.Init(_pages, "currencies");
        Economy = new();
        // Triggers are counted as balances too, so their factories must be in the economy before
        // the quests begin.
        Economy.Init([Cash, Dice, .. quests.TriggerItemFactories], [balances], []);
        quests.Init(_pages, Economy, Static);
        Quests = quests.QuestSystem;
        _pages.CopyToDocument();
        Assert.Equal(before ?? Json.Write(_document.Currencies), Json.Write(_document.Currencies));
    }
}
