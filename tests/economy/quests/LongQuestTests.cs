/*
 * Drives the quest system through a long random run and compares it after each step with a plain
 * model held in _goals, _cash, _dice and _rolls. The cases change the QuestBook and the model
 * alike, and both lists of quests must keep the same order, since one index addresses the two.
 * Restarts in between check that saving loses nothing.
 */
using Tallymar;

namespace Tests.Economies;

public sealed class LongQuestTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly QuestBook _book = new();

    // What the game should hold, counted here in the simplest way.
    readonly List<Goal> _goals = [];
    int _cash, _dice, _rolls;

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Fifty_thousand_changes_lose_no_progress_and_pay_no_quest_twice()
    {
        var chance = new Chance(11);
        for (var i = 0; i < 50_000; i++)
        {
            var amount = chance.Int(1, 40);
            // Max keeps the remainder from dividing by zero while there are no goals.
            var pick = amount % Math.Max(1, _goals.Count);
            switch (chance.Int(0, 10))
            {
                case 0 when _goals.Count < 6:
                    var goal = new Goal((EconomyQuestType)chance.Int(0, 5), amount * 3);
                    // A goal begins at 0 even if it asks for cash that is already held; the
                    // balance counts from the next change on.
                    _goals.Add(goal);
                    _book.Start(goal.Kind == 0 ? QuestBook.Roll(goal.Target) : QuestBook.OfCash(goal.Kind, goal.Target));
                    break;
                case 1 when _goals.Count > 3:
                    _goals.RemoveAt(pick);
                    _book.Quests.CompleteQuest(_book.Quests.GetQuests(null)[pick]);
                    break;
                case 2 or 3:
                    _book.Economy.AddItem(_book.Cash.Create(amount));
                    ChangeCash(amount);
                    break;
                case 4 or 5 when amount <= _cash:
                    _book.Economy.RemoveItem(_book.Cash.Create(amount));
                    ChangeCash(-amount);
                    break;
                case 6:
                    _book.Rolls.TriggerQuests(amount);
                    _rolls += amount;
                    _goals.ForEach(it => it.Progress += it.Kind == 0 ? amount : 0);
                    break;
                case 7 or 8 when _goals.Count > 0:
                    // Claim gives null for a quest that is unfinished or already paid, and adding
                    // that must leave the balances as they are.
                    _book.Economy.AddItem(_book.Quests.Claim(_book.Quests.GetQuests(null)[pick]));
                    Claim(_goals[pick]);
                    break;
                case 9 when amount < 3:
                    _book.Restart();
                    break;
            }
            Assert.Equal(_goals.Select(it => it.Progress), _book.Progress);
            Assert.Equal((_cash, _dice, _rolls), (_book.Economy.AmountOf(_book.Cash), _book.Economy.AmountOf(_book.Dice), _book.Economy.AmountOf(_book.Rolls)));
        }
        // Each paid claim brings 10, so more than a thousand must have succeeded; a run that
        // hardly claims anything would prove little.
        Assert.True(_dice > 10_000);
    }

    void ChangeCash(int by)
    {
        // The balance changes first because Have and HaveRetained read it. Going from a best of 30
        // down to 20 gives Have 20, leaves HaveRetained at 30, and adds 0 to Gain and 10 to Spend.
        _cash += by;
        foreach (var goal in _goals)
            goal.Progress = goal.Kind switch
            {
                EconomyQuestType.Have => _cash,
                EconomyQuestType.HaveRetained => Math.Max(goal.Progress, _cash),
                EconomyQuestType.Gain => goal.Progress + Math.Max(0, by),
                EconomyQuestType.Spend => goal.Progress + Math.Max(0, -by),
                _ => goal.Progress,
            };
    }

    void Claim(Goal goal)
    {
        if (goal.Claimed || goal.Progress < goal.Target)
            return;
        goal.Claimed = true;
        _dice += 10;
    }

    /// A goal of kind 0 counts throws, all others cash.
    sealed record Goal(EconomyQuestType Kind, int Target)
    {
        public int Progress { get; set; }
        public bool Claimed { get; set; }
    }
}
