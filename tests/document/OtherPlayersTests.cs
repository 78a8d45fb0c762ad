/*
 * Runs the game against a service whose database also holds a second player, Bea, and checks what
 * the client makes of the answers. The constructor starts the game first and then writes Bea
 * straight into the database. The tests run their calls inside Loop.Run, and two of them change
 * the player's own state on the way, so the order of steps within a test matters.
 */
using Tests.Startup;
using Wendlow;
using Wendlow.Server;

namespace Tests.Document;

/// What `WendlowUserDataManager` and its records learn from the service: about other players, jobs and points.
public sealed class OtherPlayersTests : WholeGame
{
    /// <summary>
    /// Has the 24 hexadecimal digits of a player's id. The id of f's used below has the same form
    /// but belongs to nobody.
    /// </summary>
    const string Bea = "0123456789abcdef01234567";

    public OtherPlayersTests()
    {
        BeginAtHome();
        using var documents = new Documents(Database);
        documents.Put("player", Bea, new()
        {
            ["Username"] = "Bea",
            ["PlayerScore"] = 5000,
            ["Lifebuoys"] = 1,
            ["AppleId"] = "apple",
            ["CurrentCityId"] = 3,
        });
    }

    [Fact]
    public void A_shield_stops_one_raid()
    {
        // Belongs to the lookup of the unknown id at the end of the run, and is announced before
        // it happens.
        ExpectError("Could not find players");
        Loop.Run(async () =>
        {
            var bea = (await WendlowAttackUserData.GetAttackUser(Bea))!;
            // Bea has one lifebuoy, so she counts as saved before the raid.
            Assert.True(bea.Saved);
            Assert.True(await bea.Attack(2, "[0] got you", "[0] failed"));

            // Fetched anew, so the values come from the service and not from the object that made
            // the raid. The raid was counted and has used up her only lifebuoy.
            bea = (await WendlowAttackUserData.GetAttackUser(Bea))!;
            Assert.Equal((1, false), (bea.Attacks, bea.Saved));
            WendlowUserDataManager.AddBoardReport(WendlowBoardReportType.Attacked, bea.GetAttackData(4), 100);
            Assert.Null(await WendlowAttackUserData.GetAttackUser("ffffffffffffffffffffffff"));
        });

        // Saves and starts the game again, so the report has to survive in the document.
        SaveAndBegin();
        Player.WaitFor("Strike back");
        var report = Assert.Single(WendlowUserDataManager.GetBoardReports());
        // City 3 is Bea's CurrentCityId, and local 4 is the number given to GetAttackData.
        Assert.Equal((OlvixApi.PlayerID, 3, 4), (report.GetPlayerId(), report.GetAttackData()!.City, report.GetAttackData()!.Local));
    }

    [Fact]
    public void Others_are_found_by_their_id_or_account_and_the_player_herself_is_up_to_date() => Loop.Run(async () =>
    {
        Assert.Equal($"id: {Bea}, Username: Bea, City Id; 3", (await WendlowProfileUserData.GetPlayer(Bea))!.ToString());
        Assert.Equal(Bea, (await WendlowUserDataManager.FindRemoteSocialUser(SocialConnectProviderType.Apple, "apple"))!.PlayerId);

        await WendlowUserDataManager.ConnectToAccount(SocialConnectProviderType.Discord, "mine", cloud: false);
        // The account was just connected to the player herself, and a search for other players
        // must not return her.
        Assert.Null(await WendlowUserDataManager.FindDiscordUser("mine"));
        var balances = WendlowProfileUserData.GetLocalPlayer().Currencies!["currencies"]!["Items"]!;
        Assert.Equal(100, (int)balances.First(item => (string?)item["_typeName"] == "Cash")["_amount"]!);
    });

    [Fact]
    public void The_newspaper_offers_open_jobs_of_the_city_in_which_the_player_is() => Loop.Run(async () =>
    {
        // Moves the player to the city and returns the ids sorted, since the order in which jobs
        // are offered is not fixed.
        async Task<long[]> Offer(int city, int count)
        {
            WendlowUserDataManager.CurrentCityId = city;
            return [.. (await WendlowUserDataManager.GetNewspaperJobs(count))!.Select(job => job.Id).Order()];
        }
        // Cities counts from 0, so index 1 is the city with id 2.
        long[] jobs = [.. WendlowManager.Cities[1].JobItemConfigs.Select(job => job.Id).Order()];
        await Offer(3, 1);
        var done = Assert.Single(await Offer(2, 1));
        await WendlowUserDataManager.AddCompletedJob(done);

        Assert.Equal(done, Assert.Single((await WendlowUserDataManager.GetCompletedJobs())!).Id);
        // With one job done, asking for one fewer than all gives just the open ones.
        Assert.Equal(jobs.Except([done]), await Offer(2, jobs.Length - 1));
        // Asking for more jobs than are open makes the city start over: all are offered again, and
        // the finished one no longer counts as completed.
        Assert.Equal(jobs, await Offer(2, jobs.Length));
        Assert.False(WendlowUserDataManager.IsJobCompleted(done));
    });

    [Fact]
    public void A_table_of_points_that_leaves_something_out_keeps_the_games_own_for_it()
    {
        // The override names one value only. It is stored before the refresh, which is what reads
        // it.
        Preferences.Device.Set(FirebaseManager.OverrideKey("ToplistScore"), """{"ScorePerCard": 7}""");
        FirebaseManager.RefreshRemoteConfig();
        // The 7 comes from the override, and the 50 is the game's own value for a field that the
        // override lacks.
        Assert.Equal((7, 50), (ScoreConfig.Current.ScorePerCard, ScoreConfig.Current.ScorePerLandmarkCompleted));
    }
}
