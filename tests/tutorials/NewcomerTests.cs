/*
 * Plays the start of the game by taps and keys and checks that its lessons come in order, survive
 * restarts and leave the screen free. Each test calls Arrive first, then mostly lets PlayUntil
 * drive: while the overlay's cover blocks, Follow taps the hole in it, otherwise PlayOn does
 * whatever the screen asks for. Follow writes the lessons it meets into _read, which the first
 * test compares with FirstLessons and PlayOn consults to find the way back to the locals.
 */
using Tests.Startup;
using Wendlow;

namespace Tests.Tutorials;

/// Somebody who knows nothing of the game, and does what it shows her.
public sealed class NewcomerTests : WholeGame
{
    /// <summary>
    /// The order matters: one test expects the lessons to be read in just this order, and another
    /// restarts around them one after the other.
    /// </summary>
    static readonly string[] FirstLessons = ["FirstRoll", "SecondRoll", "ThirdRoll", "HelpLocals", "FirstLocal", "Ticket", "MoreCash", "ShieldInfo"];

    /// <summary>
    /// A lesson is entered once for as long as it is the latest. One that came back after another
    /// would stand here twice and fail the comparison with FirstLessons.
    /// </summary>
    readonly List<string> _read = [];

    static OnboardingOverlay Overlay => Scene.First<OnboardingOverlay>()!;
    static TutorialAssets Tutorials => HomeScreen.Tutorials;
    static bool IsOnTop(IBaseViewController screen) => Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!.CurrentViewController == screen;

    /// Which lesson the bubble gives while the game waits for her.
    string? Lesson => Overlay is { Cover: { Blocks: true, Alpha: 1 }, Text: { Shown: true, Alpha: 1 } }
        ? FirstLessons.Concat(["SpinWheel", "Multiplier"]).FirstOrDefault(it => Player.Sees(Terms.Get("Tutorial/" + it)))
        : null;

    [Fact]
    public void Who_only_follows_the_pointers_reaches_the_second_city()
    {
        Arrive();
        PlayUntil(() => Tutorials.ShieldInfo.Completed());
        // Left to chance, one in ten flies on without having come to a landmark.
        BoardController.QueueTileType(BoardGameTileType.Landmark);
        // The name alone would not do, as it may change while something still lies over the board;
        // "Roll" in sight shows that she can play there.
        PlayUntil(() => WendlowUserDataManager.GetCurrentCityConfig().CityName == "Rome" && Player.Sees("Roll"));
        // In a long stay she may earn the multiplier too.
        Assert.Equal([.. FirstLessons, "SpinWheel"], _read.Where(it => it != "Multiplier"));
        Assert.True(Tutorials.FirstTicket.Completed());
        AssertFree();
        // The levels page and jobs are not on her way.
        Assert.Equal(Enum.GetNames<OnboardingPhaseSteps>().Where(phase => !phase.Contains("Experience") && !phase.Contains("Job")),
            Reported().Where(it => it.Name == "Onboarding_Phase").OrderBy(it => int.Parse(it["Phase_Order"]!)).Select(it => it["Phase_Name"]));
    }

    [Fact]
    public void A_click_on_the_tab_that_a_lesson_lights_also_opens_its_page()
    {
        Arrive();
        PlayUntil(() => Lesson == "MoreCash");
        // One tap may not end the lesson, so she follows until no bubble is left.
        for (; Lesson != null; Player.Wait(0.3f))
            Follow();
        Loop.StepUntil(() => HomeScreen.CurrentController == HomeScreen.HomeViewTabViewController);
    }

    [Fact]
    public void A_restart_at_any_lesson_or_right_after_it_leaves_nothing_dark_or_hidden()
    {
        Arrive();
        foreach (var lesson in FirstLessons)
            RestartAround(lesson);
        Assert.Equal(1, HomeScreen.LocalsTab.GetCompletedAmount());

        // The levels at 60 and 300 points open the wheel and the multiplier.
        LearnUpTo(60);
        RestartAround("SpinWheel");
        Assert.True(BoardController.BoardGame.SpinWheelItem.Shown);
        // LearnUpTo rounds up to whole questions: from 61 points it asks for (300 - 61 + 1) / 2 =
        // 120, which brings her to 301.
        LearnUpTo(300);
        RestartAround("Multiplier");

        PlayUntil(() => Player.Sees("x2"));
        AssertFree();
        Player.Tap(Scene.First<LevelView>()!);
        Player.Tap("Each level brings something new.");
        Loop.StepUntil(Tutorials.LevelsInfo.Completed);
        // This way leaves just the first ticket's tutorial open, whereas the way to the second
        // city completes it.
        Assert.Equal([Tutorials.FirstTicket], Tutorials.Onboardings.AllOnboardings.Where(tutorial => !tutorial.Completed()));
    }

    [Fact]
    public void No_lesson_lies_over_a_question_that_has_waited_for_her()
    {
        // Within this test the constant hides the property of the same name, so Sees and WaitFor
        // look for this very text.
        const string Lesson = "You have enough cash. Somebody here needs your help!";
        Arrive();
        // PlayUntil asks for its end before each act, so she stops at the third roll with its
        // question unanswered, and the restart has to bring that question back.
        PlayUntil(() => Owned("RollDiceTracker") == 3);
        SaveAndBegin();
        Loop.StepUntil(() => RightAnswerInSight != null, what: "the question");
        Player.Wait(1);
        Assert.False(Player.Sees(Lesson));
        AnswerRight();
        Player.WaitFor(Lesson);
    }

    [Fact]
    public void A_lesson_whose_level_was_claimed_just_before_the_game_closed_comes_after_the_next_start()
    {
        Arrive();
        PlayUntil(() => Tutorials.ShieldInfo.Completed());
        // Nothing is played between the claim and the restart, so the lesson has no turn before
        // the game closes.
        ClaimLevels();
        Restart();
        PlayUntil(() => Lesson == "SpinWheel");
    }

    [Fact]
    public void A_level_that_the_first_spin_of_the_wheel_brings_is_celebrated_at_once()
    {
        Arrive();
        PlayUntil(() => Tutorials.ShieldInfo.Completed());
        // With a single entry in the table, the free spin can bring nothing but the thousand
        // experience.
        BoardController.Assets.Wheels.SpinWheelScreen.FreeLootTable = new() { LootItems = [new(new(1, HomeScreen.Items.ThousandExperience))] };
        LearnUpTo(60);
        PlayUntil(() => Owned("ThousandExperience") == 1);
        // PlayUntil would roll again at home. This loop only clears away what lies over the home
        // screen, so the celebration has to come without another round, within 20 seconds.
        for (var end = Loop.Time + 20; !Player.Sees("Level 4!"); Pause())
        {
            Assert.True(Loop.Time < end, Loop.Situation!());
            if (!IsOnTop(HomeScreen))
                GoOn();
        }
    }

    [Fact]
    public void Neither_other_buttons_nor_the_back_key_lead_her_astray()
    {
        Arrive();
        PlayUntil(() => Lesson == "FirstRoll");
        Player.Tap(HomeScreen.GetView().TabBar.GetTabButton(0).Box.Center);
        Player.Strike(Key.Escape);
        Player.Wait(1);
        // The dice are counted too, since a roll behind the lesson would have cost some.
        Assert.Equal(("FirstRoll", 60), (Lesson, Owned("Dice")));
        Assert.Same(HomeScreen.HomeViewTabViewController, HomeScreen.CurrentController);
    }

    [Fact]
    public void Who_hammers_on_the_space_bar_has_no_bubble_over_her_question()
    {
        Arrive();
        PlayUntil(() => Lesson == "FirstRoll");
        // The space bar is struck after each pass, also after one that ends early for want of a
        // question.
        for (var end = Loop.Time + 120; !Tutorials.FirstRoll.Completed(); Player.Strike(Key.Space))
        {
            Assert.True(Loop.Time < end, Loop.Situation!());
            if (RightAnswerInSight is not { } answer)
                continue;
            Assert.False(Overlay.Text.Shown);
            Player.Tap(answer.Box.Center);
        }
    }

    void Arrive()
    {
        Begin();
        Loop.StepUntil(() => Scene.First<WorldMapView>() != null);
    }

    /// An easy question brings two points.
    static void LearnUpTo(int points) => Learn((points - Owned("Experience") + 1) / 2);

    /// <summary>
    /// Restarts twice: while the lesson is showing, after which it must come again, and as soon as
    /// it has been followed to its end, when the game may still be busy with what it set off.
    /// </summary>
    void RestartAround(string lesson)
    {
        PlayUntil(() => Lesson == lesson);
        Restart();
        PlayUntil(() => Lesson == lesson);
        for (; Lesson == lesson; Player.Wait(0.3f))
            Follow();
        Restart();
    }

    void Restart()
    {
        SaveAndBegin();
        // What follows reads the overlay and the home screen at once, so both must wait for the
        // new run's home view.
        Loop.StepUntil(() => Scene.First<HomeView>(hidden: false) != null);
    }

    void AssertFree()
    {
        Player.Wait(1);
        Assert.Equal((false, false, false), (Overlay.Cover.Blocks, Overlay.Text.Shown, BoardController.BoardCamera.Locked));
    }

    void PlayUntil(Func<bool> done)
    {
        // The limit is in seconds of the game's clock. The end is tested before each act, so
        // nothing is tapped once it is reached.
        for (var end = Loop.Time + 1500; !done(); Pause())
        {
            Assert.True(Loop.Time < end, Loop.Situation!());
            if (Overlay.Cover.Blocks)
                Follow();
            else
                PlayOn();
        }
    }

    /// Plays on in long frames, since a whole city takes her a quarter of an hour.
    void Pause()
    {
        // Five frames of 0.1 make half a second between two acts.
        for (var frame = 0; frame < 5; frame++)
            Loop.Step(0.1f);
        Loop.StepUntil(() => !Loop.WorksOutside);
    }

    void Follow()
    {
        // The cover can block before the bubble is fully there or while it fades. She then does
        // nothing, and PlayUntil comes back after a pause.
        if (Lesson is not { } lesson)
            return;
        if (_read.LastOrDefault() != lesson)
        {
            _read.Add(lesson);
            TurnWindow();
        }
        // The hole is read only now, because turning the window has moved it.
        Player.Tap(Overlay.Cover.Hole.Box.Center);
    }

    /// Turns the window from tall to wide or back, in the middle of a lesson or of a question.
    void TurnWindow()
    {
        Loop.Resize(Canvas.Wide ? new(540, 1170) : new(1422, 800));
        // One frame lets the layout take the new size before anybody asks where a button lies.
        Loop.Step();
    }

    /// <summary>
    /// The order decides: a question comes before all else, then whatever lies over the home
    /// screen, then the locals' page, and the space bar rolls only when nothing else is left to do.
    /// </summary>
    void PlayOn()
    {
        var locals = HomeScreen.LocalsTab;
        if (RightAnswerInSight is { } answer)
        {
            TurnWindow();
            Player.Tap(answer.Box.Center);
        }
        else if (!IsOnTop(HomeScreen))
            GoOn();
        else if (HomeScreen.CurrentController == locals)
            Help(locals.GetCheapestUpgradeBuyButtonItemView());
        // After a restart in the middle of the locals' lesson nothing leads back there; she remembers the page.
        else if (HomeScreen.GetView().HelpLocalsExtraNotification.Shown || !Tutorials.HelpLocals.Completed() && _read.Contains("FirstLocal"))
            Player.Tap(HomeScreen.GetView().TabBar.GetTabButton(HomeView.LocalsPage).Box.Center);
        else
            Player.Strike(Key.Space);
    }

    /// When her cash has run out, she goes back to the board.
    void Help(HelpCityBuyButtonItemView? local)
    {
        // Without a local on offer she does nothing in this turn and looks again after the next
        // pause.
        if (local != null && HomeScreen.LocalsTab.CanRemove(local))
            Player.Tap(local.Button!.Box.Center);
        else if (local != null && Player.Read(text => text == "Board") is { } tab)
            Player.Tap(tab.Box.Center);
    }

    /// The main button of whatever has opened; without one its cross, or a click anywhere. She lets the wheel's button come.
    void GoOn()
    {
        var buttons = Scene.Current.FindAll<Button>(hidden: false).Where(button => button.Usable).ToList();
        // While the wheel waits for its spin, the cross would close it unspun, so Escape is left
        // out and a harmless click passes the time until the main button is in front.
        var waitsForSpin = Player.Sees(Terms.Get("SpinTheWheel"));
        if (buttons.Exists(button => button.IsMain && Player.IsInFront(button)))
            Player.Strike(Key.Space);
        else if (!waitsForSpin && buttons.Exists(button => button is MarkButton && Player.IsInFront(button)))
            Player.Strike(Key.Escape);
        else
            Player.Tap(Vector2.Zero);
    }
}
