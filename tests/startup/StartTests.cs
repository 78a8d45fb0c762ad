/*
 * Plays the start and the first steps of a journey as a player would, by taps, keys and texts on
 * the screen. Some tests cut the service off before the game begins and bring it back later. One
 * quits and reads the stored document, and one counts drawings and allocated bytes while nothing
 * is touched. The last two open a real window and check that its picture is not blank.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Startup;

/// <summary>
/// Test classes of one collection do not run at the same time, which keeps the windows of these
/// tests apart from others in it.
/// </summary>
[Collection(ScreenFactAttribute.OneWindow)]
public sealed class StartTests : WholeGame
{
    [Fact]
    public void A_new_player_looks_round_and_does_not_leave_by_accident()
    {
        BeginAtHome();

        Player.Tap("City");
        Player.WaitFor("Ticket to Rome");
        Player.Tap("Album");
        Player.WaitFor("City of Light");
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");

        Player.Strike(Key.Escape);
        Player.WaitFor("Leaving already?");
        Player.Tap("No");
        Player.Wait(1);
        Player.Strike(Key.Escape);
        Player.WaitFor("Leaving already?");
        Player.Wait(1);
        // A second Escape answers the question like "No": it must close it without quitting.
        Player.Strike(Key.Escape);
        Player.Wait(1);
        Assert.False(App.IsQuitting || Player.Sees("Leaving already?"));
    }

    [Fact]
    public void Who_lands_on_a_question_is_asked_paid_for_the_right_answer_and_may_report_it()
    {
        BeginAtHome();
        var economy = EconomyManager.Instance;
        // With fewer points she could not report a question.
        economy.Economy.AddItem(economy.ProgressionCurrencyConfig!.Create(6));
        // The first throw of a new traveller leads to a question.
        Player.Tap("Roll");
        // Maps the text of each question to its right answer: the word for true or false where
        // `True` has a value, otherwise the first entry of `Answers`.
        var answers = GameContent.Shipped.Questions["warm-up"].Questions.ToDictionary(it => it.Text, it => it.True is { } truth
            ? truth.ToString()
            : it.Answers[0]);
        var question = Player.WaitFor(text => answers.ContainsKey(text));
        Player.Wait(1);
        // Read before the answer is tapped, because the right answer pays 60 on top of it.
        var cash = economy.MainCurrencyAmount;
        // The report is asked for while the question is open, but its reason can be picked after
        // the answer.
        Player.Tap(Scene.First<QuestionView>()!.ReportButton);
        Player.Tap(answers[question.Text]);
        Player.Tap("Spelling mistake");
        Assert.Equal(cash + 60, economy.MainCurrencyAmount);
        Player.Tap("Send");
        Player.WaitFor("Roll");

        Assert.Equal(1, WendlowUserDataManager.GetCityQuestionsAnswered());
    }

    [Fact]
    public void A_service_that_does_not_answer_can_be_tried_again()
    {
        // The connection throws until this is set. The one tap on "Try again" therefore fails as
        // well, and after the change the game has to reach the board without another tap.
        var isThere = false;
        ExpectError("not there");
        Begin(() => isThere ? Connect() : throw new IOException("not there"));
        Player.Tap("Try again");
        Player.Wait(3);
        Player.WaitFor("No connection");
        isThere = true;
        Player.WaitFor("Roll");
    }

    [Fact]
    public void A_service_that_falls_silent_can_be_waited_for()
    {
        ExpectError("Kolvane: No answer");
        ExpectError("get_cache_index.php");
        ExpectError("Exception: Undefined. With code: API-E31");
        ExpectError("Failed to get live cache index");
        // The world stops before the game begins, so the very first requests stay unanswered. Once
        // it runs again, the start must go on without a tap.
        WaitFor(world => world.Stop());
        Begin();
        Player.WaitFor("No connection");
        WaitFor(world => world.Run());
        Player.WaitFor("Roll");
    }

    [Fact]
    public void What_the_player_owns_is_stored_when_she_leaves_and_others_see_it_also_while_it_flies_to_its_counter()
    {
        BeginAtHome();

        var economy = EconomyManager.Instance.Economy;
        int Amount(string type) => economy.GetItem(economy.GetFactory(type)!)!.Amount;
        foreach (var type in new[] { "Cash", "ShieldItemConfig", "NoCapShieldItemConfig", "NoCapShieldItemConfig", "ThousandExperience" })
        {
            // With its callbacks paused, an item is owned but its counter has not been told, as
            // while it flies there. `NoCapShieldItemConfig` stands twice in the list, so two of
            // that kind are added.
            economy.PauseItemUpdatedCallbacks(economy.GetFactory(type));
            economy.AddItem(economy.GetFactory(type)!.Create(1));
        }
        var cash = Amount("Cash");
        var shields = Amount("ShieldItemConfig") + Amount("NoCapShieldItemConfig");
        // The database is read after the game is over, since leaving is what has to store these
        // changes.
        App.Quit();
        Loop.StepUntil(() => App.Over);

        using var documents = new Wendlow.Server.Documents(Database);
        var stored = documents.Get("player", WendlowUserDataManager.PlayerID)!;
        // `Lifebuoys` holds both kinds of shield in one sum, and the one `ThousandExperience`
        // appears as a score of 1000.
        Assert.Equal((shields, 1000), ((int)stored["Lifebuoys"]!, (int)stored["PlayerScore"]!));
        Assert.Contains($$"""{"_amount":{{cash}},"_typeName":"Cash"}""", stored["Currencies"]!["currencies"]!.ToJsonString());
    }

    [Fact]
    public void A_screen_that_nobody_touches_is_not_drawn_anew_and_makes_no_objects()
    {
        using var paper = SKSurface.Create(new SKImageInfo(540, 960));
        var pictures = 0;
        Loop.Drawing = () =>
        {
            // A frame counts once, whether the interface was drawn or the stage changed. The flag
            // is reset each time, or one change would count in all later frames.
            pictures += Loop.DrawInterface(paper.Canvas) || Loop.Stage.Changed ? 1 : 0;
            Loop.Stage.Changed = false;
        };
        // The badge of unread news would stir now and then.
        ChangeDocument(document => document.SeenNewsIds.AddRange(GameContent.Shipped.News.Select(news => (long)news.Id)));
        BeginAtHome();
        Player.Wait(3);

        // Now and then a button calls her, and on a busy machine the service sends something late. In between all is still.
        Assert.Contains(Enumerable.Range(0, 20), _ => TwoSeconds() == (0, 0));

        (int Pictures, long Bytes) TwoSeconds()
        {
            // Returns what 120 steps have drawn and allocated. Bytes are those of the current
            // thread, so work on other threads does not disturb the result. The caller tries up to
            // 20 such stretches and is content with the first that is (0, 0).
            pictures = 0;
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var frame = 0; frame < 120; frame++)
                Loop.Step();
            return (pictures, GC.GetAllocatedBytesForCurrentThread() - before);
        }
    }

    [ScreenFact]
    public void The_first_screens_can_be_seen_in_a_window()
    {
        using var display = new Display("Wendlow", 270, 480);
        Loop.Resize(display.TakeSize()!.Value);
        ChangeDocument(_ => { });
        // Set before the game begins, so that the splash screen already reaches the window.
        Loop.Drawing = () => display.Show(Loop);
        Begin();

        Loop.StepUntil(() => Scene.First<SplashView>(hidden: false) != null);
        AssertIsPicture(display);
        Player.WaitFor("Roll");
        AssertIsPicture(display);
        Player.Tap("Album");
        Player.WaitFor("City of Light");
        AssertIsPicture(display);
    }

    [ScreenFact]
    public void A_flight_from_the_locals_ends_on_a_board_that_can_be_seen()
    {
        using var display = new Display("Wendlow", 270, 480);
        Loop.Resize(display.TakeSize()!.Value);
        BeginAtHome();
        ClaimLevels();
        // Helping each local of the first city and owning a ticket prepare the flight to Rome.
        // They are saved and the game begins again before she taps her way there.
        foreach (var local in WendlowManager.Cities[0].HelpCityPersonItemConfigs)
            Help(local, 3);
        Wallet.Economy.AddItem("TravelTicket".GetEconomyItem(1));
        // Otherwise the map opens by itself.
        SetRemote("OpenWorldMapAfterTicket", "false");
        SaveAndBegin();
        Player.Tap("City");
        Player.Tap("Fly to Rome");

        Player.WaitFor("Welcome to");
        Player.Wait(1);
        AssertIsPicture(display);
        Player.WaitFor("Roll");
        AssertIsPicture(display);
    }

    /// A window that is blank, or blank but for a line of text, has few colours.
    void AssertIsPicture(Display display)
    {
        // One more step brings the current screen into the picture before it is taken.
        Loop.Step();
        using var shot = SKBitmap.FromImage(display.Shot(Loop));
        // Every 97th pixel is enough: a shot of 270 by 480 gives 1337 samples. They need at least
        // 50 different colours, and no more than 668 may be nearly black, with red, green and blue
        // adding up to less than 30.
        var points = shot.Pixels.Where((_, i) => i % 97 == 0).ToArray();
        Assert.InRange(points.Distinct().Count(), 50, int.MaxValue);
        Assert.InRange(points.Count(it => it.Red + it.Green + it.Blue < 30), 0, points.Length / 2);
    }
}
