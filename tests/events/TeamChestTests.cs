/*
 * Plays the team's chest event from the briefcase on the board to the payment of dice. Join gets a
 * lone player into the event by lowering the number of members needed, Score fills the chest, and
 * ResultAfter moves the clock, begins again and waits for the result. A result that waits is
 * stored under Queue and survives failed standings until it is collected. The first test checks
 * the sums of the tiers alone, without a game.
 */
using LiveOps;
using Tallymar;
using Wendlow;

namespace Tests.Events;

public sealed class TeamChestTests : TeamEventGame<TeamChestEventContent>
{
    const string Queue = "TeamChestEventToClaim";
    /// <summary>
    /// Dice for the second tier and for the first rank. Together they make the 70 that a full
    /// result pays here.
    /// </summary>
    const int SecondChest = 50, FirstRank = 20;

    static readonly DateTimeOffset Friday = new(2027, 3, 5, 10, 0, 0, TimeSpan.Zero), Tuesday = Friday.AddDays(4);

    /// <summary>
    /// Set only by the test that needs two events. It must be set before the start that is to meet
    /// the gate.
    /// </summary>
    bool _meetsGate;

    private protected override bool Meets(BaseGameEvent content) => base.Meets(content) || _meetsGate && content is GameEventRaceToTheGate;

    /// <summary>
    /// Progress runs from the last goal reached to the next: 450 lies 150 of 300 beyond the goal of
    /// 300, hence 0.5. At 300 it starts again from 0. Beyond the last goal, 600 stays the next one
    /// and progress stops at 1.
    /// </summary>
    [Theory]
    [InlineData(50, 0, 100, 0.5f)]
    [InlineData(300, 2, 600, 0)]
    [InlineData(450, 2, 600, 0.5f)]
    [InlineData(900, 3, 600, 1)]
    public void The_total_says_which_tiers_are_reached_and_how_far_the_next_is(long total, int reached, int nextGoal, float progress)
    {
        var standing = new ChestStanding([.. new[] { 100, 300, 600 }.Select(goal => new TierItem { TierGoal = goal })], total);
        Assert.Equal((reached, nextGoal, progress), (standing.Reached, standing.Next.TierGoal, standing.Progress));
    }

    [Fact]
    public void Without_a_team_the_briefcase_leads_to_the_form_for_one()
    {
        Arrive(Friday, inTeam: false);
        Player.WaitFor("Roll");
        Player.Wait(2);
        TapBriefcase();
        Player.Tap("Create a team");
        Loop.StepUntil(() => Scene.First<CreateTeamView>() != null, what: "the form");
    }

    [Fact]
    public void A_small_team_can_only_invite()
    {
        Arrive(Friday, inTeam: true);
        // She is one of the five members needed, so the event cannot be started.
        Player.WaitFor("1/5");
        Player.Wait(1);
        Assert.False(Player.Sees("Start packing"));
        Player.Tap("Invite friends");
        Player.Wait(1);
        Player.Tap("Copy");
        // The copied invitation ends with her own id.
        Assert.EndsWith(OlvixApi.PlayerID, Clipboard.Text);
    }

    [Fact]
    public void Opened_from_the_teams_news_it_leads_back_there()
    {
        Arrive(Friday, inTeam: true);
        Player.WaitFor("1/5");
        Leave();
        Player.Tap("Team");
        Player.Tap("News");
        Player.Wait(1);
        var news = Scene.First<TeamActivityView>()!;
        Player.Tap(Assert.Single(news.EventButtonItemViewPool.GetItemViews()).Button);
        Player.WaitFor("1/5");
        Player.Wait(1);
        Assert.False(news.Shown);
        Player.Strike(Key.Escape);
        Player.Wait(2);
        Assert.True(news.Shown);
        // Leaving the chest must bring back the tab she came from and not the board.
        Assert.Same(HomeScreen.TeamsTab, HomeScreen.CurrentController);
    }

    [Fact]
    public void Passing_the_start_fills_the_chest_which_pays_its_highest_tier_and_her_rank_once()
    {
        Join();
        Score(149);
        // The walk leads past the start, which adds the one point missing from 150.
        Loop.Run(() => BoardController.MovePlayer(Game.RunToken, 32, moveCamera: false));
        Loop.StepUntil(() => Owned(Content.TypeName) == 150 && !Loop.WorksOutside);

        var dice = ResultAfter(Tuesday);
        Player.Strike(Key.Escape);
        // Only the highest tier reached pays, 50 dice, and the rank adds 20. The tier below adds
        // nothing.
        Loop.StepUntil(() => Owned("Dice") == dice + SecondChest + FirstRank && !Loop.WorksOutside);
        Begin();
        Loop.Step();
        Player.WaitFor("Roll");
        Player.Wait(2);
        Assert.Equal((dice + SecondChest + FirstRank, true), (Owned("Dice"), Player.Sees("Roll")));
    }

    [Fact]
    public void A_chest_below_its_first_tier_has_no_result()
    {
        Join();
        // One point short of the first tier at 60.
        Score(59);
        GoTo(Tuesday);
        SaveAndBegin();
        Player.WaitFor("Roll");
        Player.Wait(2);
        // Neither the result nor its pending mark may be stored.
        Assert.Equal((false, false), (new StoredTimestamp(Queue).Value != null, new StoredTimestamp(Queue + "Pending").Value != null));
    }

    [Fact]
    public void Standings_that_fail_at_the_end_and_again_on_the_screen_lose_nothing()
    {
        Join();
        Score(150);
        GoTo(Tuesday);
        using var dead = BeginOnBadLine(() => true, "pvp-get-group");
        Player.Tap("Continue");
        Player.WaitFor("Roll");
        Player.Wait(2);
        Assert.False(Content.IsCollectQueued());

        var calls = 0;
        // A start on a good line gets as far as the result, which is left open.
        Begin();
        Loop.Step();
        Player.WaitFor("Collect");
        var dice = Owned("Dice");
        // Counts each call asked about and fails it, since the count is above zero from the first
        // one on.
        using var bad = BeginOnBadLine(() => ++calls > 0, "pvp-get-group");
        // Proves that the standings were really asked for and failed before she goes on.
        Loop.StepUntil(() => calls > 0 && !Loop.WorksOutside);
        Player.Tap("Continue");
        Player.WaitFor("Roll");
        // Unpaid but still stored, so the third start can pay it.
        Assert.Equal((dice, true), (Owned("Dice"), new StoredTimestamp(Queue).Value != null));

        Begin();
        Loop.Step();
        Player.Tap("Collect");
        Player.WaitFor("Roll");
        Assert.Equal(dice + SecondChest + FirstRank, Owned("Dice"));
    }

    [Fact]
    public void After_a_week_away_the_results_come_one_after_the_other()
    {
        const int FirstAtTheGate = 60;
        Join();
        Score(150);
        // Comes after Join, so that she enters the chest without the gate's invitation in the way.
        _meetsGate = true;
        SaveAndBegin();
        Player.WaitFor("Roll");
        var gate = BoardController.Assets.Gate.GateEventContent;
        // Joins by code, without the popup.
        Loop.Run(() => HomeScreen.EventFeatureController.GetActiveFeature(gate.TypeName).GetGameEvent()!.Join());
        Wallet.Economy.AddItem(gate.Create(3));
        Player.Wait(2);

        var dice = ResultAfter(Friday.AddDays(7));
        Player.Tap("Collect");
        Loop.StepUntil(() => Top is TeamChestCollectViewController);
        Player.Tap("Collect");
        // The gate's result comes first and the chest's second. Together they pay 60 + 50 + 20 =
        // 130 dice.
        Loop.StepUntil(() => Owned("Dice") == dice + FirstAtTheGate + SecondChest + FirstRank);
    }

    /// <summary>
    /// The briefcase stands in the world and not on the canvas, so its position is converted before
    /// the tap. Needs a board in view.
    /// </summary>
    void TapBriefcase() =>
        Player.Tap(BoardCamera.Instance!.MainCamera.ToCanvas(BoardController.BoardGame.BriefcaseAnimated.WorldPosition)!.Value + new Vector2(0, 10));

    /// She begins the event alone in her team, which the test lets be enough.
    void Join()
    {
        Arrive(Friday, inTeam: true);
        Player.WaitFor("1/5");
        Leave();
        // Lowered while the popup is closed; opened again, it offers the start instead of the
        // invitation.
        Content.MinimumMembers = 1;
        TapBriefcase();
        Player.Tap("Start packing");
        Player.WaitFor("0/60");
        Leave();
    }

    /// <summary>
    /// Returns the dice as they are before anything is collected, for the caller to add the prize
    /// to.
    /// </summary>
    int ResultAfter(DateTimeOffset time)
    {
        GoTo(time);
        SaveAndBegin();
        Player.WaitFor("Collect");
        return Owned("Dice");
    }
}
