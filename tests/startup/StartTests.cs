using Tallymar;
using Tests.Service;
using Wendlow;
using Wendlow.Content;

namespace Tests.Startup;

public sealed class StartTests : IDisposable
{
    // It comes up beside the game, as it does for players.
    readonly Task<World> _world = Task.Run(() => World.Start());
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<LogLine> _errors = [];

    public StartTests()
    {
        _player = new(_loop);
        _loop.Logged += line =>
        {
            if (line.Level == LogLevel.Error)
                _errors.Add(line);
        };
    }

    public void Dispose()
    {
        _loop.Dispose();
        Task.Run(async () => await (await _world).DisposeAsync()).Wait();
    }

    [Fact]
    public void A_new_player_looks_round_changes_his_name_and_begins_anew()
    {
        Begin(Connect);

        _player.Tap("City");
        _player.WaitFor("Ticket to Rome");
        _player.Tap("Album");
        _player.WaitFor("City of Light");
        _player.Strike(Key.Escape);
        _player.WaitFor("Roll");

        _player.Strike(Key.Escape);
        _player.WaitFor("Leaving already?");
        _player.Tap("No");

        _player.Tap(Scene.First<HomeView>()!.SettingsButton);
        _player.WaitFor("Your name");
        var name = Scene.First<SettingsView>()!.NameField;
        _player.Tap(name);
        name.Text = "";
        _player.Type("Mathilde");
        _player.Tap("Start the game anew");
        _player.Tap("No");
        _player.Tap("Start the game anew");
        _player.Tap("Yes");
        _loop.StepUntil(() => Scene.First<SplashView>(hidden: false) != null);

        _player.WaitFor("Roll");
        _player.Tap(Scene.First<HomeView>()!.SettingsButton);
        _player.WaitFor("Your name");
        Assert.Equal("Mathilde", Scene.First<SettingsView>()!.NameField.Text);
        Assert.Empty(_errors);
    }

    [Fact]
    public void The_piece_walks_as_far_as_the_die_shows_and_is_found_there_again()
    {
        Begin(Connect);
        _player.Tap("Roll");
        _player.Wait(10);
        var board = Scene.First<BoardGame>()!;
        var tile = board.PlayerItem!.GetItem()!.PosIndex;
        Assert.InRange(tile, 1, 6);
        Assert.Empty(_errors);
    }

    [Fact]
    public void Who_lands_on_a_question_is_asked_paid_for_the_right_answer_and_may_report_it()
    {
        Begin(Connect);
        _player.WaitFor("Roll");
        var economy = EconomyManager.Instance;
        economy.Economy.AddItem(economy.ProgressionCurrencyConfig!.Create(6));
        // New travellers throw a three first, which leads to a question.
        _player.Tap("Roll");
        var answers = GameContent.Shipped.Cities[0].Easy.Questions.ToDictionary(it => it.Text, it => it.True is { } truth ? truth.ToString() : it.Answers[0]);
        var question = _player.WaitFor(text => answers.ContainsKey(text));
        _player.Wait(1);
        var cash = economy.MainCurrencyAmount;
        _player.Tap(Scene.First<QuestionView>()!.ReportButton);
        _player.Tap(answers[question.Text]);
        _player.Tap("Spelling mistake");
        Assert.Equal(cash + 60, economy.MainCurrencyAmount);
        _player.Tap("Send");
        _player.WaitFor("Roll");

        Assert.Equal(1, WendlowUserDataManager.GetCityQuestionsAnswered());
        Assert.Empty(_errors);
    }

    [Fact]
    public void A_service_that_does_not_answer_can_be_tried_again()
    {
        var calls = 0;
        Begin(() => ++calls == 1 ? throw new IOException("not there") : Connect());
        _player.WaitFor("No connection");
        _player.Tap("Try again");
        _player.WaitFor("Roll");
    }

    [Fact]
    public void A_service_that_falls_silent_can_be_waited_for()
    {
        WaitFor(world => world.Stop());
        Begin(Connect);
        _player.WaitFor("No connection");
        WaitFor(world => world.Run());
        _player.Tap("Try again");
        _player.WaitFor("Roll");
    }

    [Fact]
    public void What_the_player_owns_is_stored_when_he_leaves_and_others_see_his_shields()
    {
        Begin(Connect);
        _player.WaitFor("Roll");

        var economy = EconomyManager.Instance.Economy;
        int Amount(string type) => economy.GetItem(economy.GetFactory(type)!)!.Amount;
        foreach (var type in new[] { "Cash", "ShieldItemConfig", "NoCapShieldItemConfig", "NoCapShieldItemConfig" })
            economy.AddItem(economy.GetFactory(type)!.Create(1));
        var (cash, shields) = (Amount("Cash"), Amount("ShieldItemConfig") + Amount("NoCapShieldItemConfig"));
        App.Quit();
        _loop.StepUntil(() => App.Over);

        using var documents = new Wendlow.Server.Documents(Database);
        var stored = documents.Get("player", WendlowUserDataManager.PlayerID)!;
        Assert.Equal(shields, (int)stored["Lifebuoys"]!);
        Assert.Contains($$"""{"_amount":{{cash}},"_typeName":"Cash"}""", stored["Currencies"]!["currencies"]!.ToJsonString());
    }

    [Fact]
    public void A_screen_that_nobody_touches_is_not_drawn_anew_and_makes_no_objects()
    {
        using var paper = SKSurface.Create(new SKImageInfo(540, 960));
        var pictures = 0;
        _loop.Drawing = () =>
        {
            pictures += _loop.DrawInterface(paper.Canvas) || _loop.Stage.Changed ? 1 : 0;
            _loop.Stage.Changed = false;
        };
        Begin(Connect);
        _player.WaitFor("Roll");
        _player.Wait(3);

        pictures = 0;
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 120; frame++)
            _loop.Step();
        Assert.Equal((0, 0), (pictures, GC.GetAllocatedBytesForCurrentThread() - before));
    }

    [ScreenFact]
    public void The_first_screens_can_be_seen_in_a_window()
    {
        using var display = new Display("Wendlow", 270, 480);
        _loop.Resize(display.TakeSize()!.Value);
        _loop.Drawing = () => display.Show(_loop);
        Begin(Connect);

        _loop.StepUntil(() => Scene.First<SplashView>(hidden: false) != null);
        AssertIsPicture(display);
        _player.WaitFor("Roll");
        AssertIsPicture(display);
        _player.Tap("Album");
        _player.WaitFor("City of Light");
        AssertIsPicture(display);
        Assert.Empty(_errors);
    }

    /// One that is blank, or blank but for a line of text, has few colours.
    void AssertIsPicture(Display display)
    {
        _loop.Step();
        using var shot = SKBitmap.FromImage(display.Shot(_loop));
        var colours = new HashSet<SKColor>();
        for (var x = 0; x < shot.Width; x += 10)
            for (var y = 0; y < shot.Height; y += 10)
                colours.Add(shot.GetPixel(x, y));
        Assert.InRange(colours.Count, 50, int.MaxValue);
    }

    string Database => _world.Result.Database;

    void Begin(Func<Task<Connection>> connect) => _loop.Restart(() => FlowMain.Play(() => GameStart.Make(connect)));

    async Task<Connection> Connect() => (await _world).Connection;

    void WaitFor(Func<World, Task> change) => _loop.Run(() => Game.Outside(Task.Run(async () => await change(await _world))));
}
