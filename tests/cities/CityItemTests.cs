/*
 * Checks what happens to owned things: stored progress of landmarks, jobs and locals, souvenirs,
 * milestones and the conditions that read the economy. The transactors are set up in two steps,
 * first with a function that returns the stored page and a callback, then with the configs of the
 * city, and the second step brings the page into line with the configs. The other tests change
 * amounts through the shared Economy and ask the item or condition again afterwards.
 */
using Tallymar;
using Wendlow;

namespace Tests.Cities;

public sealed class CityItemTests : CityGround
{
    [Fact]
    public void What_was_stored_under_an_old_name_keeps_its_progress()
    {
        // The old name is replaced by that of the second landmark, with amount and Collected kept.
        // The entry 99 fits no landmark and stays as it is, so no stored progress is thrown away.
        var page = new UserDataItemStorageData<SightItem> { Items = [new(40, "sight_1_1") { Collected = true }, new(3, "sight_99")] };
        var landmarks = new SightsItemTransactor();
        landmarks.Init(() => page, _ => { });
        landmarks.Init(Paris.SightItems);
        Assert.Equal([(Paris.SightItems[1].TypeName, 40, true), ("sight_99", 3, false)], page.Items.Select(it => (it.TypeName, it.Amount, it.Collected)));

        // Of the three ids only the category, 7, fits the stored name "job_7", and the job finds
        // its 6 points through it.
        var job = new JobItemConfig(new() { Id = 42, QuestionCategoryId = 7, QuestionJobId = 9 }, 10, []);
        var jobs = new JobItemTransactor();
        jobs.Init(() => new() { Items = [new(6, "job_7")] }, _ => { });
        jobs.Init([job]);
        Assert.Equal(6, jobs.GetItem(job).Amount);
    }

    [Fact]
    public void Stored_help_is_lowered_to_what_a_local_needs_and_strangers_are_left_alone()
    {
        var page = new UserDataItemStorageData<CurrencyItem> { Items = [new(9, "person_1_1"), new(9, "person_998_1")] };
        var locals = new HelpPersonItemTransactor();
        var heard = 0;
        locals.Init(() => page, _ => { });
        locals.Init(Economy, Paris.HelpCityPersonItemConfigs);
        locals.SetItemUpdatedAction((_, _, amount) => heard = amount);
        locals.Add(Paris.HelpCityPersonItemConfigs[1].Create(2));
        locals.EndTransaction();
        // The 9 of the known local falls to her maximum of 3. The local of city 998 is not among
        // the configs and keeps 9, and the new entry goes to the end.
        Assert.Equal([3, 9, 2], page.Items.Select(item => item.Amount));
        Assert.Equal((2, 2), (heard, locals.AmountFullInCity));

        locals.Add(Paris.HelpCityPersonItemConfigs[2].Create(9));
        // The action hears the 9 that were asked for, while the page is capped at 3. A listener
        // must not take the number for the stored amount.
        Assert.Equal((9, 3), (heard, page.Items[^1].Amount));

        // With no configs the transactor knows no local, and the Add that follows changes nothing.
        locals.Init(Economy, []);
        locals.Add(Paris.HelpCityPersonItemConfigs[1].Create(1));
        Assert.Equal(2, page.Items[2].Amount);
    }

    [Fact]
    public void A_souvenir_is_new_from_when_it_is_owned_until_it_is_seen_and_flies_into_the_album()
    {
        var souvenir = Paris.SouvenirItemConfigs[0];
        // Marking a souvenir that is not owned must not count later, or it would arrive already
        // seen.
        souvenir.SetSeen(Economy);
        Assert.True(souvenir.Seen(Economy));
        Economy.AddItem(souvenir.Create(2));
        // Two were added, but a souvenir is owned once at most.
        Assert.Equal((1, false), (Economy.AmountOf(souvenir), souvenir.Seen(Economy)));
        souvenir.SetSeen(Economy);
        Assert.True(souvenir.Seen(Economy));

        souvenir.SetInfo("Béret", "Rouge.");
        var flying = Assets.Items.CollectVisuals.GetVisualConfig(souvenir)!;
        Assert.Equal(("Béret", Assets.Collectibles.CollectiblesTab.MoveTarget), (flying.GetName(1), flying.MoveTargetHandle));
    }

    [Fact]
    public void A_milestone_stays_reached_when_its_counter_falls_and_is_claimed_once()
    {
        var list = Assets.Cities.MilestonesList;
        // The second milestone tracks an item that does not exist and has the target 0. It must
        // yield "0/0" and count as full instead of dividing by zero.
        list.Init([new() { Id = 1, Tracker = "Cash", TargetAmount = 10, Rewards = [new("Dice", 3), new("Moonstones", 1)] }, new() { Id = 2, Tracker = "?" }]);
        Economy.AddFactories(list.GetItems());
        var rich = list.MilestoneConfigs[0];
        Economy.AddItem("Cash".GetEconomyItem(3));
        Assert.Equal(("3/10", 0.3f, false), (rich.GetProgress(), rich.GetNormalizedProgress(), rich.Claimable));

        Economy.AddItem("Cash".GetEconomyItem(20));
        // 23 are owned by now, but the text stops at the target.
        Assert.Equal("10/10", rich.GetProgress());
        // The cash falls back to 0. The milestone remembers that it was reached and does not ask
        // the counter again.
        Economy.RemoveItem("Cash".GetEconomyItem(23)!);
        Assert.True(rich.Claimable);
        rich.Claim();
        rich.Claim();
        Assert.False(rich.Claimable);
        // The second claim has left no trace: the amount is still 1. Saved games hold these field
        // names, so renaming one loses progress.
        Assert.Equal("""{"_amount":1,"_typeName":"quest_1","_completed":true}""", Json.Write(rich.Milestone));
        // An unknown reward keeps its place as null, so callers have to expect gaps.
        Assert.Equal([3, null], rich.GetRewards().Select(reward => reward?.Amount));
        Assert.Equal(("0/0", 1), (list.MilestoneConfigs[1].GetProgress(), list.MilestoneConfigs[1].GetNormalizedProgress()));
    }

    [Fact]
    public void Conditions_follow_the_cash_and_the_journey()
    {
        var hasCash = new HasCashCondition { HasCashForLocalsController = Assets.Items.SurplusCash };
        // Equal bounds leave only the second city, as both are inclusive.
        var second = new TravelsCountCondition { UseMinTravels = true, MinTravels = 2, UseMaxTravels = true, MaxTravels = 2 };
        // All help for each of the five locals costs 480.
        Economy.AddItem("Cash".GetEconomyItem(5 * 480 - 1));
        Assert.False(hasCash.Evaluate());
        Economy.AddItem("Cash".GetEconomyItem(1));
        Assert.True(hasCash.Evaluate());

        Assert.Equal([false, true, false], WendlowManager.Cities.Take(3).Select(city =>
        {
            Gallery.Journey.GoTo(city);
            return second.Evaluate();
        }).ToArray());
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    [InlineData(20, true)]
    [InlineData(21, false)]
    public void Conditions_follow_experience_and_score_up_to_their_bounds(int points, bool holds)
    {
        Economy.UpdateItem("Experience".GetEconomyItem(points)!);
        WendlowUserDataManager.Data.PlayerScore = points;
        var learned = new LocalProgressionCondition { UseMinProgression = true, MinProgression = 10, UseMaxProgression = true, MaxProgression = 20 };
        var scored = new PlayerScoreProgressionCondition { UseMinScore = true, MinScore = 10, UseMaxScore = true, MaxScore = 20 };
        Assert.Equal((holds, holds), (learned.Evaluate(), scored.Evaluate()));
        // The minimum of 30 is above the points of all rows and is ignored, because
        // UseMinProgression is not set.
        Assert.True(new LocalProgressionCondition { MinProgression = 30 }.Evaluate());
    }
}
