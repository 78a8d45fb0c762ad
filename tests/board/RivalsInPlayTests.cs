using LiveOps;
using Tallymar;
using Wendlow;

namespace Tests.Board;

/// Other players on the board: their pieces, the duel, and their raids.
public sealed class RivalsInPlayTests : BoardPlay
{
    static IReadOnlyList<BoardGameOpponent> Opponents => Table.Opponents.GetOpponents();
    static VSSplashView Splash => Scene.First<VSSplashView>()!;

    [Fact]
    public void With_enough_points_the_next_throw_brings_two_neighbours_and_a_new_group_brings_others()
    {
        Sit();
        Assert.Empty(Opponents);
        SetRemote("min_opponent_event_xp", "0");
        Roll(Controller.GetAmountToMoveForTileWithType(BoardGameTileType.Local));
        WaitForNeighbours();
        Assert.True(EventsManager.IsEventJoined(WendlowUserDataManager.GetCurrentCityGameEvent()));
        RoundOver();

        var earlier = Opponents.ToArray();
        Finish(HomeScreen.RejoinCityEvent(force: true));
        WaitForNeighbours();
        Assert.All(earlier, piece => Assert.False(piece.Alive));

        Finish(WendlowUserDataManager.KickPlayerFromCityEvent(Opponents[0].UserData.PlayerId!));
        Finish(Controller.RefreshEventPlayers());
        Assert.Single(Opponents);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_question_tile_with_a_rival_on_it_is_a_duel(bool right)
    {
        Sit();
        Multiply(2);
        SetRemote("min_opponent_event_xp", "0");
        Finish(Controller.RefreshEventPlayers());
        Piece.PosIndex += Controller.GetAmountToMoveForTileWithType(BoardGameTileType.Question);
        Opponents[0].CurrentTileData!.PosIndex = Piece.PosIndex;
        Give("QuestionStreak", 3);
        var cash = Owned("Cash");
        var zoom = Controller.BoardCamera.OrthoSize;
        _ = Controller.PreloadQuestions(null);
        var duel = Controller.PlayTileEffects(1, HomeScreen, default);

        Player.WaitFor("Duel");
        var stake = Splash.VSRewardItemView.GetItem()!.Amount;
        Assert.Equal(4 * Controller.CurrentCityConfig.CityQuestionRewards.EasyQuestionReward.GetEconomyItems().Single(it => it.TypeName == "Cash").Amount,
            stake);
        if (right)
            AnswerRight();
        var atTheAnswer = Owned("Cash") - cash;
        LetTimeRunOut(duel);

        Assert.Contains(atTheAnswer, right ? new[] { stake, stake / 2 } : [0]);
        Assert.Equal(cash + atTheAnswer, Owned("Cash"));
        Assert.Equal(right ? 4 : 0, Owned("QuestionStreak"));
        Assert.Equal(0, WendlowUserDataManager.GetCityQuestionsAnswered());
        Assert.Equal(zoom, Controller.BoardCamera.OrthoSize, 0.01);
    }

    [Fact]
    public void The_stake_goes_to_who_was_right_and_two_share_it()
    {
        Sit();
        foreach (var (player, opponent, paid) in new[] { (true, false, 101), (true, true, 50), (false, true, 0), (false, false, 0) })
        {
            var cash = Owned("Cash");
            var splash = Scene.Current.Add(new VSSplashView(Controller.Assets.Items.Cash));
            splash.Init(new CurrencyItem(101, "Cash"));
            Finish(splash.Show(default));
            Finish(splash.CollectRewards(player, opponent, Table.PlayerItem!, null, Wallet.Economy, default));
            Assert.Equal(cash + paid, Owned("Cash"));
            Assert.Equal(player && opponent ? 50 : 101, splash.VSRewardItemView.GetItem()!.Amount);
        }
    }

    [Fact]
    public void Raids_cost_cash_or_shields_once_and_one_on_a_local_who_does_not_exist_holds_up_none()
    {
        Sit();
        Give("Cash", 100_000);
        Give("NoCapShieldItemConfig", 1);
        var city = Controller.CurrentCityConfig;
        var cash = Owned("Cash");
        Raid(local: 99, saved: false);
        Raid(local: 2, saved: false);
        for (var i = 0; i < 3; i++)
            Raid(local: 0, saved: true);
        Finish(Controller.LoadAttacks());
        Assert.False(Controller.AttacksInitialized);

        SetRemote("min_opponent_event_xp", "0");
        Finish(Task.WhenAll(Controller.LoadAttacks(), Controller.LoadAttacks()));
        Finish(Controller.LoadAttacks());
        Assert.True(Controller.AttacksInitialized);
        Assert.Equal(cash - 2 * city.AttackLossMax.Amount, Owned("Cash"));
        Assert.Equal((0, 0), (Owned("NoCapShieldItemConfig"), Owned("ShieldItemConfig")));
        Assert.Equal([false, false, true, false, false], city.HelpCityPersonItemConfigs.Select(local => WendlowUserDataManager.IsAttacked(local.TypeName)));
        Assert.Equal(5, WendlowUserDataManager.GetBoardReports().Count);
        Assert.Single(WendlowUserDataManager.GetRevengeUsers());

        Loop.StepUntil(() => !Loop.WorksOutside);
        Loop.Run(async () => Assert.Empty((await OlvixApi.Find<WendlowAttackData>(
            FindQuery.Build(WendlowAttackData.Collection, new() { ["PlayerId"] = "$id " + OlvixApi.PlayerID })))!));

        void Raid(int local, bool saved) => Loop.Run(async () =>
        {
            var raid = new WendlowAttackData { AttackerId = OlvixApi.PlayerID, PlayerId = OlvixApi.PlayerID, Local = local, Saved = saved, AttackRange = 1 };
            Assert.True((await OlvixApi.SendRequest(OlvixApi.BuildSaveRequest(raid, WendlowAttackData.Collection))).Success);
        });
    }

    [Theory]
    [InlineData(100, 300, 0.25f, 150)]
    [InlineData(100, 300, 1.7f, 300)]
    [InlineData(100, 300, -0.2f, 100)]
    [InlineData(1, 2, 0.5f, 2)]
    [InlineData(2, 3, 0.5f, 2)]
    public void A_loss_lies_between_the_limits_of_the_city(int least, int most, float range, int loss) =>
        Assert.Equal(loss, new WendlowAttackData { AttackRange = range }.LossBetween(least, most));

    [Fact]
    public void Queued_tokens_wait_for_the_upgrade_and_what_finds_no_room_is_paid()
    {
        Sit();
        Controller.EventItemConfig = new() { TypeName = "PassPoints" };
        Wallet.Economy.AddFactories([Controller.EventItemConfig]);
        Journey.AddedLocalsEventTokens = [0, 2, 0, 7, 0];
        Finish(Controller.AddPendingEventTokens());
        Assert.Equal([0, 2, 0, 7, 0], Journey.AddedLocalsEventTokens);

        Give("GoldPass", 1);
        Finish(Controller.AddPendingEventTokens());
        Assert.Equal([0, 2, 0, 5, 0], Journey.LocalsEventTokens);
        Assert.Equal([0, 0, 0, 0, 0], Journey.AddedLocalsEventTokens);
        Assert.Equal(["Locals tile 2"], Gains("PassPoints"));
    }

    [Fact]
    public void Only_the_first_star_for_the_team_is_followed()
    {
        Sit();
        foreach (var followed in new[] { true, false })
        {
            var star = Table.TeamChestRewardObjects.GetNewItemView();
            Assert.Equal(followed, star.ShouldFollow);
            Finish(star.MoveToBriefcase(Table.BriefcaseAnimated, Table.PlayerItem!, () => Table.TeamChestRewardObjects.GiveBack(star)));
            Assert.False(star.Active);
            Assert.Equal(0.5, Vector3.Distance(star.WorldPosition, Table.BriefcaseAnimated.WorldPosition), 0.01);
        }
    }

    void WaitForNeighbours() => Loop.StepUntil(() => Opponents.Count(it => it.CurrentTileData != null) == 2, what: "two neighbours");
}
