/*
 * Checks the journey's rules against the game's data, with no screen in between. Most tests call
 * Journey.Begin first, which sets the state that WendlowManager, WendlowUserDataManager and the
 * economy then share, and go on to change balances and read results from those static classes. The
 * first two tests work on a bare JourneyData and made-up cities instead. Amounts pile up within a
 * test, so the order of its steps is part of what it expects.
 */
using Gallery;
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Cities;

/// Where she has been, where she may go next, and what she has earned on the way.
public sealed class JourneyTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so every case has its own loop, made
    /// before its first line and disposed after its last. Time moves only where a test steps the
    /// loop.
    /// </summary>
    readonly GameLoop _loop = new();

    /// <summary>
    /// Looked up at each use and not kept, so that it follows whatever Instance holds after
    /// Journey.Begin.
    /// </summary>
    static Economy Economy => EconomyManager.Instance.Economy;

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(4, 4)]
    [InlineData(5, 5)]
    // Of six one is drawn from each pair.
    [InlineData(6, 3)]
    [InlineData(20, 5)]
    public void The_next_destinations_lie_all_along_the_way(int left, int offered)
    {
        // One city more than are left, because city 1 counts as completed below. For left = 6 the
        // candidates are the ids 2 to 7.
        var cities = Cities(left + 1);
        var journey = new JourneyData { CompletedBoards = [new() { BoardId = 1 }] };
        journey.DrawNextCityIds(cities);
        // Distinct keeps a city that was offered twice from making up the number.
        Assert.Equal(offered, journey.NextCityIds.Distinct().Count());
        Assert.DoesNotContain(1, journey.NextCityIds);
        // Twenty candidates fall into five runs of four: ids 2 to 5 give 0, 6 to 9 give 1, and 18
        // to 21 give 4. The result therefore holds one city from each run, in the order of the
        // road.
        if (left == 20)
            Assert.Equal([0, 1, 2, 3, 4], journey.NextCityIds.Select(id => (id - 2) / 4));
    }

    [Fact]
    public void What_was_offered_lately_is_not_offered_again()
    {
        var cities = Cities(21);
        var journey = new JourneyData { CompletedBoards = [new() { BoardId = 1 }] };
        for (var draw = 0; draw < 3; draw++)
            journey.DrawNextCityIds(cities);
        // Draws add to NextCityIds: three times five makes 15 different cities out of the 20
        // candidates.
        Assert.Equal(15, journey.NextCityIds.Distinct().Count());
        for (var draw = 0; draw < 10; draw++)
            journey.DrawNextCityIds(cities);
        // Ten more draws would need 50 further cities. Old offers have to drop out for that, and
        // the list must neither shrink below one draw nor come to hold all 20.
        Assert.InRange(journey.NextCityIds.Count, 5, 19);
    }

    [Fact]
    public void The_player_is_where_she_went_last_or_else_in_the_newest_city()
    {
        Journey.Begin(GameContent.Shipped.Cities[1]);
        var paris = WendlowManager.Cities[0];
        var rome = WendlowManager.Cities[1];
        Assert.Same(rome, WendlowUserDataManager.GetCurrentCityConfig());
        // Going back changes the current city only. The progression city stays the newest one
        // reached.
        Journey.GoTo(paris);
        Assert.Same(paris, WendlowUserDataManager.GetCurrentCityConfig());
        Assert.Same(rome, WendlowUserDataManager.GetProgressionCityConfig());
        // An id that cannot be used leads to the newest city, Rome, and not to Paris, where she
        // was just before.
        foreach (var nowhere in new[] { 0, 3, 998 })
        {
            WendlowUserDataManager.Data.CurrentCityId = nowhere;
            Assert.Same(rome, WendlowUserDataManager.GetCurrentCityConfig());
        }

        // A city that the game no longer has.
        WendlowUserDataManager.CurrentJourney.CompletedBoards.Add(new() { BoardId = 998 });
        Assert.Same(rome, WendlowUserDataManager.GetCurrentCityConfig());
    }

    [Fact]
    public void Help_is_remembered_for_good_but_not_in_detail()
    {
        var paris = Journey.Begin(GameContent.Shipped.Cities[0]);
        var locals = paris.HelpCityPersonItemConfigs;
        // Reads the store anew at each call, so the same check can be made before and after the
        // last local is helped.
        string Stored() =>
            Json.Write(WendlowManager.UserDataManager.GetData<UserDataItemStorageData<CurrencyItem>>("locals").Items.Select(item => item.TypeName));
        foreach (var local in locals.Skip(1))
            Economy.AddItem(local.Create(7));
        // Seven steps were given, but a local takes only three.
        Assert.Equal(3, Economy.GetItem(locals[1])!.Amount);
        Assert.False(paris.LocalsCompleted());

        // Leaving a city unfinished changes nobody in it.
        Journey.GoTo(WendlowManager.Cities[1]);
        Assert.Equal((0, 3), (Economy.GetItem(locals[0])!.Amount, Economy.GetItem(locals[1])!.Amount));

        Assert.Contains("person_1_1", Stored());
        // She is in the second city by now. The last help for the first one must still complete
        // it.
        Economy.AddItem(locals[0].Create(3));
        Assert.True(paris.LocalsCompleted());
        Assert.False(WendlowManager.Cities[1].LocalsCompleted());
        Assert.False(WendlowManager.Cities[2].LocalsCompleted());
        // Once the city is complete its single entries are gone, yet LocalsCompleted said true
        // above, so that answer cannot rest on them. The closing underscore keeps a city such as
        // 10 from matching.
        Assert.DoesNotContain("person_1_", Stored());
    }

    [Fact]
    public void The_score_counts_all_that_was_done()
    {
        var paris = Journey.Begin(GameContent.Shipped.Cities[0]);
        void Do(string type, int amount) => Economy.AddItem(type.GetEconomyItem(amount));
        // Measures the difference, so neither the starting score nor earlier deeds matter.
        int Gain(Action deed)
        {
            var before = WendlowUserDataManager.GetPlayerScore();
            deed();
            return WendlowUserDataManager.GetPlayerScore() - before;
        }

        // Two points for an easy question, four for a hard one.
        Assert.Equal(10 * 2 + 2 * 4, Gain(() =>
        {
            Do("QuestionCorrects0", 10);
            Do("QuestionCorrects2", 2);
        }));
        Assert.Equal(2000, Gain(() => Do("ThousandExperience", 2)));
        // The first tier of knowledge brings 15, the other two 20 and 25.
        Assert.Equal(15, Gain(() => Do(paris.CityKnowledgeConfig.TypeName, 500)));
        // This comes on top of the 500 from before, and both remaining tiers are passed in one
        // step.
        Assert.Equal(20 + 25, Gain(() => Do(paris.CityKnowledgeConfig.TypeName, 5000)));
        Assert.Equal(50, Gain(() => Do(paris.SightItems[0].TypeName, 1)));
        // A job scores only when it is finished: nine steps bring nothing, and the tenth brings
        // all 10 points.
        Assert.Equal(0, Gain(() => Do(paris.JobItemConfigs[0].TypeName, 9)));
        Assert.Equal(10, Gain(() => Do(paris.JobItemConfigs[0].TypeName, 1)));
        Assert.Equal(100, Gain(() => Do(paris.SouvenirItemConfigs[0].TypeName, 1)));
        // Twelve cards, and their full set. The thirteenth is a spare.
        Assert.Equal(12 * 2 + 10, Gain(() =>
        {
            foreach (var card in paris.CityCollectibles.IncludedItems.Append(paris.CityCollectibles.IncludedItems[0]))
                Economy.AddItem(card.Create(1));
        }));
        // The score that is worked out from the deeds and the amount that the economy keeps must
        // not drift apart.
        Assert.Equal(WendlowUserDataManager.GetPlayerScore(), EconomyManager.Instance.ProgressionCurrencyAmount);
    }

    // The multipliers are 1, 2, 3, 5 and 10. A throw may cost two fifths of the dice; with more than 10,000 only the first is on offer.
    [Theory]
    [InlineData(0, 0)]
    [InlineData(24, 3)]
    [InlineData(25, 4)]
    [InlineData(10_000, 4)]
    [InlineData(10_001, 0)]
    public void Nobody_throws_away_all_dice_at_once(int dice, int highest)
    {
        Journey.Begin(GameContent.Shipped.Cities[0]);
        var type = (ScriptableObjectItemConfig)nameof(EconomyAssets.Dice).GetItemFactory()!;
        // Sets the balance outright, so the dice given at the beginning do not count.
        Economy.UpdateItem(type.Create(dice));
        // Until the unlock is owned, only the first multiplier is on offer, however many dice
        // there are.
        Assert.Equal((0, 1), (WendlowUserDataManager.GetMaxDiceMultiplierIndex(Economy, type), WendlowUserDataManager.GetDiceMultiplier()));

        ((UpgradeItemConfig)nameof(EconomyAssets.DiceMultiplierUnlock).GetItemFactory()!).AlwaysOwned = true;
        // Two fifths of 24 dice are 9.6, which allows x5 at index 3 but not x10. Of 25 they are
        // exactly 10, which allows index 4.
        Assert.Equal(highest, WendlowUserDataManager.GetMaxDiceMultiplierIndex(Economy, type));
        WendlowUserDataManager.DiceMultiplierIndex = 7;
        // The index is held to the length of the list but not to the dice: 7 reads back as 4, even
        // with no dice at all.
        Assert.Equal((10, 4), (WendlowUserDataManager.GetDiceMultiplier(), WendlowUserDataManager.DiceMultiplierIndex));
        // This asks only whether the throw can be paid. With 24 dice x10 passes here, although it
        // is not on offer.
        Assert.Equal(dice >= 10, WendlowUserDataManager.HasEnoughDiceForMultiplier(Economy, type, 4));
        WendlowUserDataManager.ResetDiceMultiplierToMaxAvailable(Economy, type);
        Assert.Equal(highest, WendlowUserDataManager.DiceMultiplierIndex);
    }

    [Fact]
    public void Surplus_cash_is_what_nobody_in_the_newest_city_waits_for()
    {
        // The three steps of each of the five locals cost 50, 150 and 280.
        var locals = Journey.Begin(GameContent.Shipped.Cities[0], cash: 5 * 480).HelpCityPersonItemConfigs;
        int Surplus() => "Surplus_Cash".GetEconomyItem()!.Amount;
        bool CanSpend(int amount) => Economy.CanRemove("Surplus_Cash".GetEconomyItem(amount)!);
        // The cash is exactly what all five locals still need, so none of it is spare.
        Assert.Equal(0, Surplus());
        Economy.AddItem(locals[0].Create(2));
        // The steps were given and not bought, so the cash stays at 2400 while the need falls by
        // 50 + 150.
        Assert.Equal(200, Surplus());
        // Something has to remain: 199 of the 200 may be spent, but not the whole surplus.
        Assert.Equal((true, false), (CanSpend(199), CanSpend(200)));
        // Surplus has no purse of its own. What is taken from it leaves the cash.
        Economy.RemoveItem("Surplus_Cash".GetEconomyItem(150)!);
        Assert.Equal((50, 5 * 480 - 150), (Surplus(), "Cash".GetEconomyItem()!.Amount));
    }

    [Fact]
    public void Cash_grows_along_the_journey_and_nothing_else_does()
    {
        var paris = Journey.Begin(GameContent.Shipped.Cities[0]);
        paris.Init(2.5f, 0.5f, onboarding: true, 10, 10);
        paris.InitEconomy();
        Assert.Equal(("Cash", 5), (paris.RewardPerJump.ItemConfig.TypeName, paris.RewardPerJump.Amount));
        // Half of 50, 150 and 280, in keeping with the 0.5 given to Init.
        Assert.Equal([25, 75, 140], paris.HelpCityCostChain.EconomyItems.Select(price => price.Amount));
        Assert.Equal([112], paris.CityQuestionRewards.GetQuestionReward(WendlowCityQuestionDifficulty.Hard)!.Select(reward => reward.Amount));
        Assert.Equal(("Dice", 5), (paris.JobCompletionReward.ItemConfig.TypeName, paris.JobCompletionReward.Amount));
    }

    [Fact]
    public void Rewards_are_paid_at_once_whatever_becomes_of_their_flight()
    {
        Journey.Begin(GameContent.Shipped.Cities[0], cash: 0);
        ((UpgradeItemConfig)nameof(EconomyAssets.DiceMultiplierUnlock).GetItemFactory()!).AlwaysOwned = true;
        WendlowUserDataManager.DiceMultiplierIndex = 2;
        var shown = 0;
        var reward = "Cash".GetEconomyItem(40)!;
        // Records what listeners are told, which may come later than the change of the balance
        // itself.
        Economy.RegisterTypedItemUpdatedCallback("Cash".GetItemFactory()!, (item, _) => shown = item.Amount);

        using var skip = new CancellationTokenSource();
        // The item between the two cash rewards is of a type called Strange. The total of 60 below
        // shows that it keeps neither of its neighbours from being paid.
        var flight = WendlowManager.GiveEconomyRewardsSafely([reward, new CurrencyItem(1, "Strange"), "Cash".GetEconomyItem(-20)!],
            "Test", skip.Token, useMultiplier: true);
        // The third multiplier is x3: three times 40, less three times 20.
        Assert.Equal((60, 0, 40), ("Cash".GetEconomyItem()!.Amount, shown, reward.Amount));
        // Cancelling cuts the show short but not the payment, and the listeners must still hear of
        // the final 60.
        skip.Cancel();
        _loop.StepUntil(() => flight.IsCompleted);
        Assert.Equal(60, shown);
    }

    /// Makes so many cities with nothing in them.
    static IReadOnlyList<CityConfig> Cities(int count) => [.. Enumerable.Range(1, count).Select(id => BareCity.Of(new() { Id = id, LocationId = id }))];
}
