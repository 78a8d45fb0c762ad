/*
 * Times additions to an economy that a quest system listens to. Prepare sets up the trackers,
 * connects the quests to the economy and starts three of them; Call then adds type_7 and type_8 in
 * turn. The quests all ask for type_7, so half of the additions do not concern them.
 */
using Tallymar;

namespace Bench.Measurements;

/// Additions while a day's quests listen; every other one advances two of them.
abstract class AdditionsTracked(int types) : Balances("additions with quests listening", 1000, types)
{
    readonly IEconomyItem[] _items = [new RechargingItem(1, "type_7"), new RechargingItem(1, "type_8")];

    protected override void Prepare(Economy economy)
    {
        var daily = new QuestPlacementConfig { TypeName = "Daily" };
        // There is a tracker for every name in the enum, and Quest uses the same name as its
        // trigger, so a new kind finds its tracker without a change here.
        var quests = new QuestsDependencyInjector
        {
            ItemTrackerConfigs = [.. Enum.GetNames<EconomyQuestType>().Select(kind => new ItemQuestTracker { TypeName = kind })],
            QuestPlacementConfigs = [daily],
        };
        quests.Init(new Unsaved(), economy, []);
        quests.QuestSystem.StartQuests([Quest(EconomyQuestType.Gain), Quest(EconomyQuestType.Have), Quest(EconomyQuestType.Spend)], daily);
    }

    /// <summary>
    /// Even numbers add type_7, odd ones type_8: call 4 concerns the quests, call 5 does not.
    /// </summary>
    protected override void Call(Economy economy, int number) => economy.AddItem(_items[number % _items.Length]);

    static EconomyQuestConfig Quest(EconomyQuestType kind) =>
        new() { TriggerName = kind.ToString(), QuestType = kind, ItemTypeName = "type_7", TargetAmount = 100 };

    /// The game, too, writes its pages only when it saves.
    sealed class Unsaved : ISaveData
    {
        /// <summary>
        /// Gives a new, empty page at every call, so T needs a constructor without parameters.
        /// </summary>
        public T GetData<T>(string pageName) => Activator.CreateInstance<T>();
        public void SetData<T>(T saveData, string pageName) { }
        public void RemovePage(string pageName) { }
        public void Reset() { }
    }
}

sealed class FewAdditionsTracked() : AdditionsTracked(50);

sealed class ManyAdditionsTracked() : AdditionsTracked(2000);
