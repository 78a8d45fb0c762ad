using System.Globalization;
using Newtonsoft.Json.Linq;
using Tallymar;
using Tests.Backend;
using Tests.Service;
using Wendlow;
using Wendlow.Content;
using Line = Tests.Backend.Line;

namespace Tests.Startup;

/// For tests that play the game from its start, with a world of its own and without a window.
/// An error in the log fails the test, unless the test expects it.
public abstract partial class WholeGame : IDisposable
{
    /// A Wednesday at noon: no day, week or season ends by itself while a test plays. `WENDLOW_TIME=2027-01-03T23:55Z` plays at another time.
    static readonly DateTimeOffset Start =
        DateTimeOffset.Parse(Environment.GetEnvironmentVariable("WENDLOW_TIME") ?? "2027-03-03T12:00Z", CultureInfo.InvariantCulture);

    static readonly Dictionary<string, string> RightAnswers = GameContent.Shipped.Questions.Values.SelectMany(category => category.Questions)
        .DistinctBy(it => it.Text).ToDictionary(it => it.Text, it => it.True is { } truth ? truth.ToString() : it.Answers[0]);

    static readonly string[] Tutorials = ["FirstRoll", "HelpLocals", "ShieldInfo", "Multiplier", "SpinWheel", "FirstTicket", "LevelsInfo"];

    // The service starts beside the game, as it does for players.
    readonly Task<World> _world;
    readonly List<string> _expected = [];
    readonly SynchronizationContext? _loopContext;
    readonly TimeSpan _ahead;

    // The document that the next start should find.
    JObject? _saved;

    FlowMain? _game;

    /// `served` and `moreArt` are for a service that has other content than the game. Without `others` she is alone in the world.
    protected WholeGame(
        GameContent? served = null, Dictionary<string, byte[]>? moreArt = null, Wendlow.Server.Others? others = null, string? folder = null)
    {
        _loopContext = SynchronizationContext.Current;
        _ahead = Start - DateTimeOffset.UtcNow;
        DeviceClock.Move(_ahead);
        _world = Task.Run(() => World.Start(content: served, moreArt: moreArt, others: others, folder: folder, ahead: _ahead));
        Player = new(Loop);
        // Every other class of tests plays in a wide window, and with the next seed the others do.
        if ((SameThrows.Seed + GetType().Name.Sum(letter => letter)) % 2 == 0)
            Loop.Resize(new(1422, 800));
        Loop.Situation = Situation;
        Loop.Logged += line =>
        {
            // A screen that somebody closes in the middle is logged too, but nothing is wrong with it.
            if (line.Level == LogLevel.Error && line.Exception is not OperationCanceledException && !_expected.Any(line.ToString().Contains))
                Errors.Add(line);
        };
    }

    private protected GameLoop Loop { get; } = new();
    private protected Player Player { get; }

    /// Logged errors that the test has not expected.
    private protected List<LogLine> Errors { get; } = [];

    /// The next starts are those of a guest on another machine.
    private protected bool AsGuest { get; set; }

    /// Off in tests that move the clock by weeks: popups would tell of seasons that are over.
    private protected virtual bool MeetsPasses => true;

    /// Off: she has agreed to everything before the game begins.
    private protected virtual bool MeetsConsent => false;

    /// Off: a newcomer takes the first face at once, and nobody is asked for her opinion.
    private protected bool IsAsked { get; init; }

    /// Runs in each run of the game, when all is made and nothing has begun.
    private protected Action? Prepare { get; init; }

    /// The cash that each hop brings in the first city.
    private protected const int HopCash = 6;

    private protected static BoardViewController BoardController => KolvaneTrackingController.Instance!.BoardViewController!;

    private protected static HomeViewController HomeScreen => BoardController.Home;

    private protected IBaseViewController? TopScreen => _game is { Alive: true } ? _game.FlowStackHandle.FlowStack?.CurrentViewController : null;

    private protected string Database => _world.Result.Database;

    /// What the service has heard, once the reports that are under way have arrived.
    private protected List<ReportedEvent> Reported()
    {
        Loop.StepUntil(() => !Loop.WorksOutside);
        return _world.Result.Events();
    }

    public void Dispose()
    {
        var trouble = Errors.Count > 0 ? $"The game has logged errors. {Situation()}"
            : Changes.Count > 0 ? $"A start has changed {string.Join(", ", Changes)}." : null;
        Loop.Dispose();
        Task.Run(async () => await (await _world).DisposeAsync()).Wait();
        if (trouble != null)
            Assert.Fail(trouble);
    }

    /// Until the next start no level is celebrated or paid, for tests that gain many points at once and look at something else.
    internal static void ClaimLevels()
    {
        var levels = (TieredCurrencyItemConfig)EconomyManager.Instance.ProgressionCurrencyConfig!;
        Wallet.Economy.RegisterItemUpdatedCallback((_, type, _) =>
        {
            if (type == levels && levels.HasClaimableTier(out _))
                levels.ClaimTier(levels.TiersReached(Wallet.Economy.AmountOf(levels)) - 1);
        });
        Wallet.Economy.UpdateItem(Wallet.Economy.GetItem(levels)!);
    }

    /// Helps a local, which counts as if she had done it herself.
    private protected static void Help(HelpCityPersonItemConfig local, int steps)
    {
        Wallet.Economy.AddItem(local.Create(steps));
        HomeScreen.LocalsTab.HelpLocalTracker.TriggerQuests(steps);
    }

    /// A tall window, for what looks otherwise in a wide one, or lies further down there.
    private protected void PlayUpright() => Loop.Resize(new(540, 1170));

    /// Gains points as if she had answered so many easy questions right.
    private protected static void Learn(int rightAnswers)
    {
        Wallet.Economy.AddItem("QuestionCorrects0".GetEconomyItem(rightAnswers));
        BoardController.Assets.Quests.CityQuestionsTracker.TriggerQuests(rightAnswers);
    }

    private protected static int Owned(string type) => type.GetEconomyItem()!.Amount;

    /// Errors with these words in them belong to the test, and with "" all do.
    private protected void ExpectError(string words) => _expected.Add(words);

    /// Starts the game as the player does; the first time she is a newcomer.
    /// A game that was open is cut off, as by a crash: what it had not saved is lost.
    private protected void Begin(Func<Task<Connection>>? connect = null)
    {
        LeaveTheRunnerOut();
        Loop.Restart(() => FlowMain.Play(() => MakeGame(connect ?? Connect)));
    }

    /// Most tests begin here: a new player is past the welcome, and may roll. She has 100 cash, 60 dice and a shield.
    private protected void BeginAtHome()
    {
        var isNew = false;
        ChangeDocument(document =>
        {
            isNew = !document.IsInitialized;
            document.WasFirstStart = isNew;
            document.CurrentCityId = GameContent.Shipped.Cities[0].Id;
            document.CurrentJourney.CompletedBoards = [new() { BoardId = document.CurrentCityId }];
        });
        Begin();
        if (isNew)
        {
            // She takes what a newcomer is given, and skips the flight.
            Loop.StepUntil(() => EconomyManager.Current?.GetFactory("Cash") != null && Owned("Cash") > 0, what: "the start bundle");
            WendlowUserDataManager.WasFirstStart = false;
        }
        Player.WaitFor("Roll");
        if (isNew)
            BoardController.QueueDiceRolls([.. TutorialAssets.FirstDiceRolls]);
    }

    /// Saves all and starts the game again, as when she closes the window and comes back.
    private protected void SaveAndBegin(Func<Task<Connection>>? connect = null)
    {
        // The scores of the week and the month are brought up to date only when somebody looks at them.
        WendlowUserDataManager.RefreshPeriods();
        Loop.Run(async () => _saved = await SaveAll());
        Begin(connect);
        Loop.Step();
    }

    /// Returns the document as it was sent. The next save may write in the very frame in which this one is answered.
    private protected async Task<JObject?> SaveAll()
    {
        JObject? sent = null;
        WendlowUserDataManager.OnSendDataToBackend += Keep;
        await WendlowUserDataManager.SaveToBackend(true);
        WendlowUserDataManager.OnSendDataToBackend -= Keep;
        if (sent == null)
            return sent;
        // `LastSessionEnded` travels with the next upload, and is no reason for one.
        using var documents = new Wendlow.Server.Documents(Database);
        sent[nameof(WendlowUserData.LastSessionEnded)] =
            (long?)documents.Get(Wendlow.Server.Accounts.Players, WendlowUserDataManager.PlayerID)?["LastSessionEnded"] ?? 0;
        return sent;

        void Keep() => sent = SameJourney.Document();
    }

    /// The game begins anew, on a line that loses the calls of one endpoint for which `lost` says so. Errors that name the endpoint are expected.
    private protected Line BeginOnBadLine(Func<bool> lost, string endpoint)
    {
        Line line = null!;
        WaitFor(world => Task.FromResult(line = new(world) { Faults = call => call.Contains(endpoint) && lost() ? Fault.CallIsLost : Fault.None }));
        ExpectError(endpoint);
        SaveAndBegin(async () => await Connect() with { Address = line.Address });
        return line;
    }

    /// Changes her document before the game begins. Who has one has seen the film and the tutorials.
    private protected void ChangeDocument(Action<WendlowUserData> change)
    {
        LeaveTheRunnerOut();
        Loop.Run(async () =>
        {
            await (await Game.Outside(Connect())).InitPlayerData();
            WendlowUserDataManager.Data.SeenIntroVideo = true;
            WendlowUserDataManager.Data.PiggyBankOnboarding = true;
            (WendlowUserDataManager.Data.Currencies ??= [])["Onboarding"] = JObject.FromObject(new OnboardingData
            {
                SeenOnboardings = [.. Tutorials.Select(name => name + ":10000")],
            });
            change(WendlowUserDataManager.Data);
            await WendlowUserDataManager.SaveToBackend(true);
        });
    }

    private protected async Task<Connection> Connect() =>
        AsGuest ? (await _world).Connection with { ApplicationKey = World.GuestKey } : (await _world).Connection;

    /// Does something to the service, and goes on when that is done. Texts on the screen are waited for by `Player.WaitFor`.
    private protected void WaitFor(Func<World, Task> change) => Loop.Run(() => Game.Outside(Task.Run(async () => await change(await _world))));

    /// Time passes for the service; the game hears of it when it asks for the time.
    private protected void LetPass(TimeSpan time) => WaitFor(world => Task.FromResult(world.Clock.Offset += time));

    private protected static void SetRemote(string key, string value)
    {
        Preferences.Device.Set(FirebaseManager.OverrideKey(key), value);
        FirebaseManager.RefreshRemoteConfig();
    }

    private protected void Roll(int dice)
    {
        BoardController.QueueDiceRolls([dice]);
        Player.Tap("Roll");
    }

    /// Waits until the player may choose again.
    private protected void RoundOver() => Loop.StepUntil(() => BoardCamera.Instance!.Enabled, what: "the end of the round");

    private protected static bool SeesQuestion => Player.VisibleTexts().Any(RightAnswers.ContainsKey);

    /// For those who must not wait: none while the question is still coming, or already leaving.
    private protected static Label? RightAnswerInSight =>
        Player.Read(RightAnswers.ContainsKey) is { } question ? Player.Read(text => text == RightAnswers[question.Text]) : null;

    private protected void AnswerRight(float after = 1)
    {
        var question = Player.WaitFor(RightAnswers.ContainsKey, "a question");
        Player.Wait(after);
        Player.Tap(RightAnswers[question.Text]);
    }

    FlowMain MakeGame(Func<Task<Connection>> connect)
    {
        if (!MeetsConsent)
            PrivacyChoice.Make(Purposes.All);
        var game = _game = GameStart.Make(connect, new(MoveClock: ahead => _world.Result.Clock.Offset = _ahead + ahead));
        new SameJourney(_saved, Changes, () => Database).Watch(game.FlowStackHandle).Forget();
        _saved = null;
        SwitchEventsOff(((HomeViewController)game.StartViewController!).Board.Assets).Forget();
        if (!IsAsked)
            SpareHerQuestions((HomeViewController)game.StartViewController!).Forget();
        Prepare?.Invoke();
        return game;
    }

    /// The weekly events are off unless a test asks for them: their popups would come or not by the day on which it plays.
    private protected virtual bool Meets(BaseGameEvent content) => false;

    static async Task SpareHerQuestions(HomeViewController home)
    {
        home.AutoPopups.RateScreen = null;
        home.AutoPopups.FeedbackScreen = null;
        await Game.Until(() => !home.CharacterSelection.IsClosing, Game.RunToken);
        await Game.NextFrame(Game.RunToken);
        home.CharacterSelection.Close();
    }

    /// Waits for the economy, since the table of events is read on the way there.
    async Task SwitchEventsOff(Assets assets)
    {
        await Game.Until(() => EconomyManager.Current != null, Game.RunToken);
        foreach (var pass in assets.Passes.Contents.Where(_ => !MeetsPasses))
            pass.Enabled = false;

        foreach (var content in assets.Events.EventConfig.EventContent.Where(it => it is IQueuedResult && !Meets(it)))
            content.Enabled = false;
    }

    /// The test runner puts a context of its own before the loop's, and after the test waits for all that was posted there:
    /// for ever, when a reply comes in after the last frame.
    void LeaveTheRunnerOut() => SynchronizationContext.SetSynchronizationContext(_loopContext);

    string Situation() =>
        $"On top: {TopScreen?.GetType().Name ?? "no screen"}. "
        + $"Visible: {string.Join(", ", Player.VisibleTexts().Select(text => $"\"{text}\""))}.\n"
        + $"Logged: {(Errors.Count == 0 ? "no error." : string.Join("\n", Errors.Take(5)))}\nSeed {SameThrows.Seed}, begun {Start:s}.";
}
