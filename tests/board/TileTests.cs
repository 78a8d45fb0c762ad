/*
 * Tests what happens on the tiles of the board: shields, tokens beside the locals, questions,
 * jumps, and the rewards and costs shown for them. A test sits down, sets wallet or journey as
 * needed, and then lands, jumps, rolls or asks directly. Asking and jumping return tasks that wait
 * for an answer, so the test answers first and finishes the task afterwards. Several tests look in
 * between, because rewards are booked before their animation ends. Others close and restart the
 * game to check that a tile is settled once.
 */
using Tallymar;
using Wendlow;

namespace Tests.Board;

public sealed class TileTests : BoardPlay
{
    /// <summary>
    /// Positions on the main loop of 32 tiles, counted from the start at 0.
    /// </summary>
    const int FirstLocal = 3, Shield = 16;

    [Fact]
    public void The_card_on_top_has_the_colour_of_the_question_that_comes()
    {
        Sit();
        foreach (var type in new[] { QuestionType.AttackQuestion, QuestionType.CityQuestion, QuestionType.CityQuestion })
        {
            // Read before asking, since the question takes the card from the top and the next one
            // would show.
            var back = Table.CityQuestionCards.GetCurrentCard(-1).CardMeshGenerator.SourceSprite;
            var asking = Ask(type);
            AnswerRight();
            Assert.Same(CardBacks.City.Value[(int)Controller.QuestionScreen.QuestionDifficulty], back);
            Finish(asking);
        }
    }

    [Theory]
    [InlineData(1, 5, 3)]
    [InlineData(3, 2, 2)]
    [InlineData(0, 2, 0)]
    public void Shields_that_she_cannot_carry_become_dice(int held, int multiplier, int dice)
    {
        Sit();
        Multiply(multiplier);
        // Sets the amount outright instead of adding to it, so that the case of no shields can be
        // made.
        Wallet.Economy.UpdateItem("ShieldItemConfig".GetEconomyItem(held)!);
        Land(Shield);
        Assert.Equal(Math.Min(3, held + multiplier), Owned("ShieldItemConfig"));
        // The tile brings one shield times the multiplier, and three can be held. With 1 held and
        // a multiplier of 5 that makes 6, so 3 turn into dice. Without an overflow there is no
        // entry at all, not one of zero.
        Assert.Equal(dice > 0 ? [$"Shield tile overflow {dice}"] : [], Gains("Dice").Where(gain => gain.StartsWith("Shield")));
    }

    [Fact]
    public void A_lap_lays_tokens_beside_the_locals_and_a_stop_there_picks_them_up()
    {
        Sit();
        var pass = Controller.EventItemConfig;
        pass.StartSession(pass);
        Journey.LocalsEventTokens = [4, 5, 5, 5, 5];
        // The pass is not hers yet: this lap lays no token and gives none. Had it laid one, the
        // first local would be full and the next lap would give three instead of two.
        Lap();
        Assert.Equal(0, Owned(pass.TypeName));

        Controller.Assets.Items.TravelPassUnlock.AlwaysOwned = true;
        // Leaves room for exactly seven: two from the lap and five from the first local, whose
        // fifth token that lap has laid.
        Give(pass.TypeName, pass.MaxAmount() - 7);
        Lap();
        Land(FirstLocal);
        // A lap lays three tokens. Only one found room, so the other two are hers at once.
        Assert.Equal(["GO tile 2", "Locals tile 5"], Gains(pass.TypeName).Order());

        // Now the pass is full: a lap lays nothing, and nothing is taken from the second local.
        Lap();
        Land(7);
        Assert.Equal([0, 5, 5, 5, 5], Journey.LocalsEventTokens);

        // Moves by 32 hops, so the piece ends on the tile where it began and passes the start
        // once.
        void Lap() => Finish(Controller.MovePlayer(default, 32, moveCamera: false));
    }

    /// `thinks`: she has seen the question. Otherwise her piece is still on its way.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_question_on_which_the_game_was_closed_is_asked_again_until_she_has_answered(bool thinks)
    {
        Sit();
        Roll(Controller.GetAmountToMoveForTileWithType(BoardGameTileType.Question));
        // Fewer than 60 dice means that the throw is paid. That is the earliest point at which the
        // journey already points to the question though the piece is still travelling.
        Loop.StepUntil(() => thinks ? RightAnswerInSight != null : Owned("Dice") < 60, what: "the moment in which she leaves");

        SaveAndBegin();
        Loop.StepUntil(() => RightAnswerInSight != null, what: "the question once more");
        AnswerRight();
        // The second restart checks the opposite: once answered, the question must not come back,
        // and the streak must have grown by one only.
        SaveAndBegin();
        Player.WaitFor("Roll");
        Player.Wait(3);
        Assert.Equal((null, 1), (RightAnswerInSight, Owned("QuestionStreak")));
    }

    [Fact]
    public void What_lies_on_a_tile_comes_once_also_when_the_game_was_closed_on_the_way_there()
    {
        Sit();
        Roll(Shield);
        Loop.StepUntil(() => Owned("Dice") < 60, what: "the throw");
        var before = Owned("ShieldItemConfig");
        // The first start must deliver the shield that was pending, the second must not deliver it
        // again. The expected amount is therefore the same in both.
        for (var start = 0; start < 2; start++)
        {
            SaveAndBegin();
            Player.WaitFor("Roll");
            Player.Wait(5);
            Assert.Equal(before + 1, Owned("ShieldItemConfig"));
        }
    }

    [Fact]
    public void A_city_without_a_landmark_left_asks_about_the_world()
    {
        Sit();
        Journey.CompletedBoards[0].LandmarkIndex = Controller.CurrentCityConfig.SightItems.Count;
        // The jump goes from the start to the landmark on tile 9 and stays pending until the
        // question on that tile is answered.
        var jump = Controller.GoToTileWithType(Controller.Home, BoardGameTileType.Landmark, default);
        AnswerRight();
        Finish(jump);
        Assert.Equal((9, 1, 1), (Piece.PosIndex, Owned("QuestionCorrectsWorld"), Owned("QuestionStreak")));
        Assert.Contains($"Question {Controller.CurrentCityConfig.WorldQuestionReward.Amount}", Gains("Cash"));
    }

    [Theory]
    [InlineData(4)]
    [InlineData(9)]
    public void A_question_that_cannot_be_loaded_ends_the_tile_and_not_the_game(int tile)
    {
        // Announces the two errors that this test provokes on purpose, before anything can raise
        // them.
        ExpectError("question");
        ExpectError("tile failed");
        Sit();
        Journey.CompletedBoards[0].LandmarkIndex = Controller.CurrentCityConfig.SightItems.Count;
        // Tile 9 asks about the world. That question is fetched on the spot, but only when a city question lies ready.
        if (tile == 9)
            Finish(Controller.PreloadQuestions(null));
        WendlowUserDataManager.ClearCityQuestions();
        foreach (var city in WendlowManager.Cities)
            typeof(CityConfig).GetProperty(nameof(city.DifficultyCategories))!.SetValue(city, new long[] { 9991, 9992, 9993 });

        Roll(tile);
        RoundOver();
        // Both cases end on tile 12, as 4 + 8 or 9 + 3, and earn the cash of the hops alone. The
        // second throw proves that the game goes on after the failed tile.
        Roll(12 - tile);
        RoundOver();
        Assert.Equal((12, 100 + 12 * HopCash), (Piece.PosIndex, Owned("Cash")));
    }

    [Fact]
    public void A_right_answer_is_paid_while_it_is_still_on_the_screen()
    {
        Sit();
        var asking = Ask(QuestionType.CityQuestion);
        AnswerRight();
        // An easy question adds 60 to the 100 she begins with. It is booked while the question is
        // still on show, and the counter on the screen follows later.
        Assert.Equal((true, 160, 1), (SeesQuestion, Owned("Cash"), Owned("QuestionStreak")));
        Finish(asking);
        Player.WaitFor("160");
        Assert.Equal((160, 1), (Owned("Cash"), WendlowUserDataManager.GetCityQuestionsAnswered()));
    }

    [Theory]
    [InlineData(BoardGameTileType.Empty, 8, 6)]
    [InlineData(BoardGameTileType.GainCamera, 2, 32)]
    public void A_jump_leads_to_the_next_tile_of_its_kind_or_once_round(BoardGameTileType kind, int tile, int hops)
    {
        Sit();
        Piece.PosIndex = 2;
        Finish(Controller.GoToTileWithType(Controller.Home, kind, default));
        // The search begins behind the tile she stands on. The camera tile at 2 is the one she is
        // on, so it is found after a whole lap of 32 paid hops and not after none.
        Assert.Equal((tile, 100 + hops * HopCash), (Piece.PosIndex, Owned("Cash")));
    }

    [Fact]
    public void Hops_at_a_far_place_bring_points_and_leave_her_place_in_the_city_alone()
    {
        Sit();
        Table.StarDestinationEnabled(true);
        // Lies beyond the 32 tiles of the city's loop. Hops there count as score and jumps, but
        // pay no cash and do not touch the stored city tile.
        Piece.PosIndex = 42;
        Finish(Controller.MovePlayer(default, 4, moveCamera: true));
        Assert.Equal((4, 4), (Controller.AccumulatedScore, WendlowUserDataManager.Data.SDTotalJump));
        Assert.Equal((0, 100), (Journey.CompletedBoards[0].PlayerTileIndex, Owned("Cash")));
    }

    [Fact]
    public void Rewards_are_hers_at_once_and_costs_leave_before_her_eyes()
    {
        Sit();
        Multiply(3);
        var cash = Owned("Cash");
        IEconomyItem?[] items = ["Cash".GetEconomyItem(5), "Dice".GetEconomyItem(0), null, "Cash".GetEconomyItem(-2), "StreakFreeze".GetEconomyItem(7)];
        var flights = Controller.AddAndShowRewards(items, "Test", default, null, useMultiplier: true, awaitAnimation: false);
        // Checked before a single step of the loop: 5 times 3 is 15, -2 times 3 is -6, and 7 times
        // 3 is 21 on top of the one she has. The null and the zero are passed over.
        Assert.Equal((cash + 15 - 6, 1 + 21), (Owned("Cash"), Owned("StreakFreeze")));
        Player.Wait(0.6f);
        Assert.True(flights.IsCompletedSuccessfully);

        // Taking 9 from the net gain of 9 brings the cash back to where it began, so the screen
        // must show the first amount again.
        Finish(Controller.RemoveAndShowCost([new BundleItem(1, "Fine", ["Cash".GetEconomyItem(9)!])], null, default));
        Player.WaitFor(cash.ToString());
    }

    [Fact]
    public void After_a_wrong_answer_without_a_shield_the_life_buoy_is_offered_once()
    {
        Sit();
        var screen = new CountingScreen();
        Controller.LifeBuoyOffer = Running(Controller.Assets.Offers.OfferFeatureController,
            new OfferFeatureContent { TypeName = "Buoy", ViewController = screen });
        // Gives her a streak to lose: the wrong answer must bring it to zero, although the offer
        // was shown.
        Give("QuestionStreak", 4);
        LetTimeRunOut(Ask(QuestionType.CityQuestion));
        Assert.Equal((1, 0), (screen.Shown, Owned("QuestionStreak")));
        LetTimeRunOut(Ask(QuestionType.CityQuestion));
        Assert.Equal((1, 2), (screen.Shown, WendlowUserDataManager.GetCityQuestionsAnswered()));
    }

    [Theory]
    [InlineData(3, 3, false)]
    [InlineData(6, 3, true)]
    [InlineData(7, 3, false)]
    [InlineData(6, 0, false)]
    public void A_film_follows_every_few_questions_but_not_the_first_ones(int answered, int interval, bool film)
    {
        Sit();
        SetRemote("post_question_interstitial_enabled", "true");
        SetRemote("post_question_interstitial_interval", $"{interval}");
        SetRemote("interstitial_ad_min_progression", "0");
        DeviceClock.Move(TimeSpan.FromHours(1));
        // One less than the case says, because the question asked below counts itself. Of the
        // cases, 6 with an interval of 3 shows a film; 3 is too early, 7 is no multiple, and an
        // interval of 0 switches films off.
        WendlowUserDataManager.Data.CityQuestionsAnswered = answered - 1;
        var asking = Ask(QuestionType.CityQuestion);
        AnswerRight();
        // Ends at whichever comes first. While a film is on show the question's task is still
        // pending, and that is what the last line compares.
        Loop.StepUntil(() => asking.IsCompleted || Scene.First<LocalAdView>() != null);
        Assert.Equal(film, !asking.IsCompleted);
    }

    [Fact]
    public void The_question_before_a_raid_pays_nothing()
    {
        Sit();
        var asking = Ask(QuestionType.AttackQuestion);
        AnswerRight();
        Finish(asking);
        Assert.Equal((1, 100, 0), (Controller.QuestionScreen.CorrectAnswers, Owned("Cash"), WendlowUserDataManager.GetCityQuestionsAnswered()));
        // Assert.Throws wants exactly this type, so Finish has to pass on the task's own exception
        // and not one wrapped round it.
        Assert.Throws<ArgumentOutOfRangeException>(() => Finish(Ask((QuestionType)8)));
    }

    /// <summary>
    /// Stands in as the offer's screen. It counts how often it is set up and is done as soon as it
    /// is pushed, so the question's task goes on without a tap.
    /// </summary>
    sealed class CountingScreen : ManagedViewController<View>
    {
        public CountingScreen() => ViewLoader = ViewLoader.Template(() => new View());

        public int Shown { get; private set; }

        public override void InitView(View view) => Shown++;

        public override Task InternalPush(FlowStack stack, View view, CancellationToken token) => Task.CompletedTask;
    }
}
