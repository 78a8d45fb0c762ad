/*
 * Checks the small rules by which the static player document and the wallet keep their records,
 * from passes and souvenirs to claims, raiders and city progress. The game loop is created first;
 * then the constructor replaces the document and begins the journey in the first shipped city, so
 * that nothing from an earlier test is read. Each test writes through the static methods of the
 * data manager, moves the device clock where time matters, and reads the result back through the
 * same methods.
 */
using Gallery;
using Tallymar;
using Wendlow;
using Wendlow.Content;
using static Wendlow.WendlowUserDataManager;

namespace Tests.Document;

/// The rules of the small records in the player's document.
public sealed class RecordsTests : IDisposable
{
    readonly GameLoop _loop = new();

    public RecordsTests()
    {
        WendlowUserDataManager.Data = new();
        Journey.Begin(GameContent.Shipped.Cities[0]);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Passes_raise_the_limit_of_the_dice_once_however_often_they_change()
    {
        // The factory hands out one shared config, so its limit is measured against its own
        // default and not against a fixed number.
        var dice = (RechargableItemConfig)"Dice".GetItemFactory()!;
        (PassTierType, int) With(string pass, int amount)
        {
            Wallet.Earn(pass.GetEconomyItem(amount)!, "Test");
            RefreshUpgradeables();
            return (GetPassTierType(), dice.MaxAmount - dice.DefaultMaxAmount);
        }

        Assert.Equal((PassTierType.Tier1, 20), With("GoldPass", 1));
        // With both passes owned the bonus is 50 and not 20 + 50, so the higher tier replaces the
        // lower one. Were the bonus added at each refresh, this line would show it.
        Assert.Equal((PassTierType.Tier2, 50), With("GoldToDiamondPass", 1));
        Wallet.Spend("GoldToDiamondPass".GetEconomyItem(1)!, "Test");
        Wallet.Spend("GoldPass".GetEconomyItem(1)!, "Test");
        Assert.Equal(dice.DefaultMaxAmount, dice.MaxAmount);
    }

    /// <summary>
    /// Places a to e fill up and f is refused. Removing c leaves a hole at index 2, which f then
    /// takes, so the others keep their places.
    /// </summary>
    [Fact]
    public void Five_souvenirs_are_on_show_and_a_gap_is_filled_first()
    {
        foreach (var souvenir in "abcdef")
            EquipSouvenir(souvenir.ToString());
        SetFavouriteSouvenir("c");
        Assert.Equal((5, false, "c"), (SouvenirsEquipped(), IsSouvenirEquipped("f"), FavouriteSouvenir()));
        // The capital letter matters: names are matched without regard to case. Taking off the
        // favourite passes that role to the first souvenir on show.
        UnequipSouvenir("C");
        Assert.Equal((false, "a"), (IsSouvenirFavourite("c"), FavouriteSouvenir()));
        EquipSouvenir("f");
        Assert.Equal(["a", "b", "f", "d", "e"], UserProfileData.EquippedSouvenirs!);
    }

    [Fact]
    public void The_league_has_a_top_and_the_best_score_never_falls()
    {
        // Values out of range are brought to the nearest bound, 12 to 9 and -3 to 0, while a best
        // score of 20 after 80 is ignored.
        TrailmoorLeagueLevel = 12;
        TrailmoorLeagueSeasons = -3;
        TrailmoorLeagueBestScore = 80;
        TrailmoorLeagueBestScore = 20;
        Assert.Equal((9, 0, 80), (TrailmoorLeagueLevel, TrailmoorLeagueSeasons, TrailmoorLeagueBestScore));
    }

    [Fact]
    public void Advertisements_are_counted_until_the_wait_of_the_first_is_over()
    {
        // The free reward waits 120 minutes and the first advertisement 60. After 50 minutes the
        // second one counts without starting a new wait; after 61 the count is gone but the free
        // claim still holds; after 121 that is gone too.
        SetDailyFreeClaimed(7200);
        Assert.Equal(1, IncreaseDailyAdsWatched(3600, forceSave: false));
        DeviceClock.Move(TimeSpan.FromMinutes(50));
        Assert.Equal(2, IncreaseDailyAdsWatched(3600, forceSave: false));
        DeviceClock.Move(TimeSpan.FromMinutes(11));
        Assert.True(GetDailyShortRewardUserData() is { AdsClaimed: 0, FreeClaimed: true });
        DeviceClock.Move(TimeSpan.FromHours(1));
        Assert.False(GetDailyShortRewardUserData()!.FreeClaimed);
    }

    [Fact]
    public void The_day_of_the_quests_ends_with_the_players_own()
    {
        Assert.Equal(DateTime.MinValue, GetDailyResetDate());
        SetDailyResetDate();
        var left = GetDailyResetDate() - OlvixApi.AssumedBackendTime;
        // The stored end may lie up to three seconds before the player's own midnight, but not
        // after it.
        Assert.InRange((DeviceClock.Local.GetRemainingTimeUntilEndOfDay() - left).TotalSeconds, 0, 3);

        // Begun a moment before midnight, it is the next day, which must not begin once more.
        DeviceClock.Move(DeviceClock.Local.GetRemainingTimeUntilEndOfDay() - TimeSpan.FromSeconds(0.5));
        SetDailyResetDate();
        // With half a second left, the coming midnight would end the new day almost at once, so
        // the end must be that of the following day.
        Assert.True(GetDailyResetDate() > OlvixApi.AssumedBackendTime.AddHours(23));
    }

    [Fact]
    public void Claims_hold_until_their_thing_begins_anew()
    {
        SetSubGoalsClaimed("quest", 2);
        SetPassportRewardClaimed("Paris", "Jobs", 1);
        SetOfferwallClaimed("first");
        // Writing the seed that is already set must keep the claims; only a different seed, such
        // as the 5 below, clears them.
        SetOfferwallSeed(GetOfferwallSeed());
        // Index 3 lies behind the last claimed goal and reads as unclaimed instead of failing.
        Assert.Equal([false, false, true, false], Enumerable.Range(0, 4).Select(index => GetSubGoalsClaimed("quest", index)));
        Assert.True(HasOfferwallClaimed("first") && IsPassportRewardClaimed("Paris", "Jobs", 1) && !IsPassportRewardClaimed("Rome", "Jobs", 1));

        ResetSubGoals("quest");
        SetOfferwallSeed(5);
        Assert.False(GetSubGoalsClaimed("quest", 2) || HasOfferwallClaimed("first"));
    }

    [Fact]
    public void The_eleventh_raider_pushes_out_the_first()
    {
        foreach (var raider in "ABACDEFGHIJK")
            AddRevengeUser(raider.ToString());
        // A has raided her again, so B is now the first.
        Assert.Equal("ACDEFGHIJK", string.Concat(GetRevengeUsers()));
    }

    [Fact]
    public void A_team_can_be_joined_again_when_its_time_has_come()
    {
        // An entry without a team name is dropped, however long its wait, which is why the count
        // below is 1.
        AddTeamCooldown("", long.MaxValue);
        AddTeamCooldown("team", OlvixApi.AssumedBackendTime.AddDays(1).ToUnixTimestamp());
        Assert.Equal((true, false, 1), (IsTeamOnCooldown("team"), IsTeamOnCooldown("other"), GetTeamCooldowns().Count));
        DeviceClock.Move(TimeSpan.FromDays(1));
        Assert.False(IsTeamOnCooldown("team"));
    }

    [Fact]
    public void The_path_adds_missing_boards_and_drops_none()
    {
        // Board 1 comes from the constructor and board 4 from this visit. Moving the path by one
        // calls for city 2, whose board is appended, so the order is 1, 4, 2 and not sorted.
        Journey.GoTo(WendlowManager.Cities[3]);
        WendlowManager.Progression.Move(1);
        CurrentJourney.FixForProgressionPath(WendlowManager.Progression);
        Assert.Equal([1, 4, 2], CurrentJourney.CompletedBoards.Select(board => board.BoardId));
        Assert.Equal((2, 0), (GetProgressionCityConfig().CityId, GetPlayerScore()));
        Assert.All(WendlowManager.Cities, city => Assert.Equal(0, city.GetCompletedLocalSteps(Wallet.Economy)));
    }

    [Fact]
    public void A_finished_city_that_the_path_makes_the_newest_keeps_its_help()
    {
        var paris = WendlowManager.Cities[0];
        // Every local is filled to its maximum, which makes the city complete. The path is not
        // moved, so the repair turns Paris back into the progression city and must neither empty
        // it nor count its points again.
        Wallet.Economy.AddItems(paris.HelpCityPersonItemConfigs.Select(local => local.Create(local.MaxAmount)));
        Journey.GoTo(WendlowManager.Cities[1]);
        var before = (GetPlayerScore(), UserData!.WeeklyScore);
        CurrentJourney.FixForProgressionPath(WendlowManager.Progression);
        Assert.True(paris.IsProgressionCity && paris.LocalsCompleted());
        Assert.Equal(before, (GetPlayerScore(), UserData!.WeeklyScore));
    }

    [Fact]
    public void The_points_for_help_stay_when_she_comes_back_to_a_city()
    {
        var paris = WendlowManager.Cities[0];
        Wallet.Economy.AddItems(paris.HelpCityPersonItemConfigs.Select(local => local.Create(local.MaxAmount)));
        var score = GetPlayerScore();
        Journey.GoTo(WendlowManager.Cities[1]);
        Journey.GoTo(paris);
        // The second value guards the first: two scores of zero would be equal without proving
        // anything.
        Assert.Equal((score, true), (GetPlayerScore(), score > 0));
    }

    /// <summary>
    /// 100 thousand is still published as it is, while 101 thousand is shown to others as 0 and not
    /// cut to the limit.
    /// </summary>
    [Theory]
    [InlineData(100, 100_000)]
    [InlineData(101, 0)]
    public void Others_see_no_gain_that_nobody_can_earn(int thousands, int seen)
    {
        Wallet.Economy.AddItem("ThousandExperience".GetEconomyItem(thousands));
        UpdatePlayerScore();
        Assert.Equal((seen, seen), (WendlowUserDataManager.Data.PlayerScore, WendlowUserDataManager.GetCurrentPlayerScore(TopListPeriodType.Weekly)));
        SetClaimedExperienceTiers();
        Assert.False(((TieredCurrencyItemConfig)"Experience".GetItemFactory()!).HasClaimableTier(out _));
    }
}
