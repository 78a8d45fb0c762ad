/*
 * Checks the life of a quest: starting, counting, claiming, ending and loading again, and how a
 * follower and a row on the screen learn of it. The tests start conditions through the QuestBook,
 * move balances or triggers, and read the quests back from the current system, since a restart
 * replaces them. The class is itself the follower and notes what it is told in _told, while _log
 * gathers what the loop logs.
 */
using Tallymar;
using static Tallymar.EconomyQuestType;
using static Tests.Economies.QuestBook;

namespace Tests.Economies;

public sealed class QuestTests : IDisposable, IQuestTrackerHUDListener
{
    readonly GameLoop _loop = new();
    readonly QuestBook _book = new();
    readonly List<string> _told = [];
    readonly List<LogLine> _log = [];

    /// <summary>
    /// The book is made by its field initialiser before this runs, so lines logged during its first
    /// start are not gathered.
    /// </summary>
    public QuestTests() => _loop.Logged += _log.Add;

    QuestSystem Quests => _book.Quests;
    QuestItem First => Quests.GetQuests(null)[0];

    public void Dispose() => _loop.Dispose();

    void IQuestTrackerHUDListener.UpdatedProgress(IQuestTracker tracker, int before, int after) => _told.Add($"{tracker.TypeName} {before}-{after}");

    [Fact]
    public void Progress_and_claims_survive_a_restart_and_a_second_claim_gives_nothing()
    {
        _book.Start(Roll(3));
        _book.Rolls.TriggerQuests(2);
        Assert.Null(Quests.Claim(First));
        _book.Restart();
        _book.Rolls.TriggerQuests(2);
        Assert.Equal("10 Dice", Quests.Claim(First)?.ToString());
        Assert.Null(Quests.Claim(First));
        _book.Restart();
        Assert.Null(Quests.Claim(First));
        Assert.Equal((4, 3, true, 4), (First.Amount, First.GetClampedAmount(), First.Claimed, _book.Economy.AmountOf(_book.Rolls)));

        var stored = _book.Page["Items"]![0]!;
        // These are the member names as they lie in stored documents, so renaming one would lose
        // what players have saved. The target on the item itself is 0; the goal of 3 lies in its
        // condition.
        Assert.Equal("4 Daily 1 0 True", $"{stored["_amount"]} {stored["_typeName"]} {stored["id"]} {stored["target"]} {stored["claimed"]}");
        var condition = stored["conditionConfig"]!;
        Assert.Equal("Rolls 3 Dice", $"{condition["triggerName"]} {condition["target"]} {condition["reward"]!["ItemTypeName"]}");
    }

    [Fact]
    public void A_reward_that_cannot_be_made_leaves_the_quest_unclaimed()
    {
        // The economy has no Gold, so Claim gives nothing and logs one line. It must not mark the
        // quest, or the reward would be lost.
        _book.Start(Roll(1, reward: "Gold"));
        _book.Rolls.TriggerQuests();
        Assert.Null(Quests.Claim(First));
        Assert.False(First.Claimed);
        Assert.Single(_log);
    }

    [Fact]
    public void Ended_quests_count_no_more_and_their_ids_never_come_again()
    {
        _book.Start(Roll(3), OfCash(Gain));
        // The loop completes quests while it runs over them, so GetQuests must give a list that
        // this does not disturb.
        foreach (var quest in Quests.GetQuests(_book.Daily))
            Quests.CompleteQuest(quest);
        _book.Rolls.TriggerQuests();
        _book.Economy.AddItem(_book.Cash.Create(5));
        _book.Restart();
        // Ids 1 and 2 are used up and the restart finds no quest to count from, so the count of
        // ids must itself be saved.
        _book.Start(Roll(3));
        Assert.Equal([(3, 0)], Quests.GetQuests(null).Select(quest => (quest.ID, quest.Amount)));
    }

    /// <summary>
    /// The third row names a tracker that exists but follows an item, which does not suit a trigger
    /// quest. The second restart logs nothing, because the quest left out is no longer in the save.
    /// </summary>
    [Theory]
    [InlineData("conditionConfig.Type", "Tallymar.RiddleQuestConfig")]
    [InlineData("conditionConfig.triggerName", "Jumps")]
    [InlineData("conditionConfig.triggerName", "Money")]
    [InlineData("_typeName", "Monthly")]
    public void A_stored_quest_of_an_unknown_kind_is_left_out_and_the_others_load(string member, string unknown)
    {
        _book.Start(Roll(3), Roll(5));
        _book.Restart(page => page.SelectToken("Items[0]." + member)!.Replace(unknown));
        _book.Rolls.TriggerQuests();
        Assert.Equal([(5, 1)], Quests.GetQuests(null).Select(quest => (quest.MaxAmount, quest.Amount)));
        _log.Clear();
        _book.Restart();
        Assert.Empty(_log);
    }

    /// <summary>
    /// The numbers are the progress after 300 in, 100 out and 150 in. The dice added along with the
    /// first cash must not count.
    /// </summary>
    [Theory]
    [InlineData(Have, 300, 200, 350)]
    [InlineData(HaveRetained, 300, 300, 350)]
    [InlineData(Gain, 300, 300, 450)]
    [InlineData(Spend, 0, 100, 100)]
    [InlineData((EconomyQuestType)0, 0, 0, 0)]
    public void A_balance_counts_by_the_kind_of_the_quest(EconomyQuestType kind, int earned, int spent, int earnedAgain)
    {
        _book.Start(OfCash(kind));
        _book.Economy.AddItems([_book.Cash.Create(300), _book.Dice.Create(9)]);
        Assert.Equal(earned, First.Amount);
        _book.Economy.RemoveItem(_book.Cash.Create(100));
        Assert.Equal(spent, First.Amount);
        _book.Economy.AddItem(_book.Cash.Create(150));
        Assert.Equal(earnedAgain, First.Amount);
    }

    [Fact]
    public void A_run_keeps_its_best_unless_the_quests_are_set()
    {
        _book.Start(Roll(10));
        _book.Rolls.TriggerQuestsSetValue(7);
        _book.Start(Roll(20));
        _book.Rolls.TriggerQuestsSetValue(5);
        Assert.Equal([7, 5], _book.Progress);
        // Setting 5 left the first quest at its best of 7. SetQuests forces both down to 2 but
        // does not touch the balance, which stays at the last value, 5.
        _book.Rolls.SetQuests(2);
        Assert.Equal([2, 2], _book.Progress);
        Assert.Equal(5, _book.Economy.AmountOf(_book.Rolls));
    }

    [Fact]
    public void A_follower_hears_of_the_quest_that_advanced()
    {
        Quests.SetupQuestFollower(this);
        _book.Rolls.TriggerQuests();
        _book.Start(OfCash(Spend), OfCash(Gain), Roll(2));
        Quests.StartQuests([Roll(50)], _book.Weekly);
        _book.Economy.AddItem(_book.Cash.Create(40));
        _book.Rolls.TriggerQuestsAddValue(6);
        // The Spend quest did not move and brings no line. Throws are told once, though two quests
        // advanced.
        Assert.Equal(["Money 0-40", "Rolls 0-6"], _told);
        Assert.Equal([50], Quests.GetActiveTrackerQuests(_book.Rolls, null, 0).Select(quest => quest.MaxAmount));
        // The offset of -6 asks for the state before the last six throws, when the quest for 2 was
        // at 0 and still open.
        Assert.Equal([2], Quests.GetActiveTrackerQuests(_book.Rolls, _book.Daily, -6).Select(quest => quest.MaxAmount));
        Assert.Equal(2, Assert.Single(Quests.GetCompletedQuests(null)).MaxAmount);
    }

    [Fact]
    public void A_quest_that_becomes_static_keeps_its_progress_and_is_there_only_once()
    {
        _book.Start(Roll(20), Roll(30));
        _book.Rolls.TriggerQuests(7);
        _book.Static.AddRange([Roll(20), Roll(40)]);
        // "many" is no number; this entry is dropped without a log line, and only the move of the
        // quest for 20 is logged.
        _book.Restart(page => page["CompactItemData"]!["Rolls_40"] = "Daily,many,False");
        Assert.Equal("Migrating quest item since it was found among staticRolls", Assert.Single(_log).Text);
        _book.Start(Roll(20));
        _book.Rolls.TriggerQuests();
        _book.Restart();
        // The quest for 20 has kept its 7, gained one and taken an id far above the counted ones,
        // and starting it again has added no second.
        Assert.Equal([(2, 8), (1_000_000_000, 8)], Quests.GetQuests(_book.Daily).Select(quest => (quest.ID, quest.Amount)));
        Assert.Equal("""{"Rolls_20":"Daily,8,False"}""", Json.Write(_book.Page["CompactItemData"]));
    }

    [Fact]
    public void A_row_follows_its_quest_up_to_the_claim()
    {
        Terms.Add("en", [new("Quests/Rolls", "Roll {1} times, {0} done")]);
        Terms.Use("en");
        var player = new Player(_loop);
        var row = new QuestItemView { DescriptionText = new(), AmountText = new(), ImageProgressFill = new(), ClaimButton = new() };
        Scene.Current.Add(row).Init(_book.Cash.Create(1), Quests, _book.Economy);
        Assert.Equal((QuestItemView.QuestState.Locked, null), (row.GetQuestState(), row.TypeName));

        _book.Start(Roll(10));
        _book.Rolls.TriggerQuests(4);
        row.Init(First, Quests, _book.Economy);
        Assert.Equal(("Roll 10 times, 4 done", "4/10", false), (row.DescriptionText.Text, row.AmountText.Text, row.ClaimButton.Enabled));

        _book.Rolls.TriggerQuests(8);
        row.Refresh(animated: true).Forget();
        // The text and the button change at once, while the fill still stands at 4 of 10 and moves
        // only as the loop is stepped. The 12 throws are shown as 10.
        Assert.Equal(("10/10", 0.4f, true), (row.AmountText.Text, row.ImageProgressFill.Value, row.ClaimButton.Enabled));
        player.Wait(0.4f);
        Assert.Equal(1, row.ImageProgressFill.Value);

        Quests.Claim(First);
        row.Refresh(animated: false).Forget();
        Assert.Equal((QuestItemView.QuestState.Claimed, false), (row.GetQuestState(), row.ClaimButton.Enabled));
    }
}
