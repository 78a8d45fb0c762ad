using System.Globalization;
using Newtonsoft.Json;
using Tallymar;
using Tests.Startup;
using Wendlow;

namespace Tests.Backend;

/// Plays all that there is until somebody kills her process, and goes on from there in the next one. What she finds, does and saves she tells
/// on the console. In her document lies a diary, which is as old as everything else there.
sealed class TirelessPlayer : WholeGame
{
    /// Balances that change only by what the player does. Points are not among them: each start counts them anew from what she has done.
    static readonly string[] Counted = ["Cash", "TravelTicket", "StreakFreeze", "CardPackItemConfig", "LootCrate", "QuestionStreak"];

    /// The reasons of gifts that may be had once each.
    static readonly string[] OneTimeGifts = ["Code redemption", "Newsletter reward", "In-game news", "Avatar"];

    readonly TimeSpan _ahead;
    readonly Queue<string> _taps = [];
    Diary? _diary;

    /// Between two lives pass some hours, so that events, passes and days begin and end.
    public TirelessPlayer(string folder, int life) : base(others: new(1), folder: folder)
    {
        Files.Data = Path.Combine(folder, "machine");
        Files.Cache = Path.Combine(folder, "machine", "cache");
        _ahead = TimeSpan.FromHours(7 * life);
        DeviceClock.Move(_ahead);
        Loop.Chance = new(SameThrows.Seed + (uint)life);
        // A sign-in that she breaks off is logged like one that failed.
        ExpectError("login failed.");
        Loop.Drawing = Watch;
    }

    private protected override bool Meets(BaseGameEvent content) => true;

    public void Play()
    {
        LetPass(_ahead);
        Begin();
        Loop.StepUntil(() => _diary != null, what: "the document");
        if (!_diary!.HasSetOut)
            SetOut();
        while (!App.Over)
        {
            _taps.Enqueue(Act(Loop.Chance));
            if (_taps.Count > 6)
                _taps.Dequeue();
            Player.Wait(Loop.Chance.Float(0, 2));
        }
    }

    static void Tell(string what, string text) => Console.WriteLine($"{what} {text.ReplaceLineEndings(" ")}");

    static string Purse() => string.Join(' ', Counted.Select(type => $"{type}:{Owned(type)}"));

    /// Everything is open to her, she can afford it, and she has mates.
    void SetOut()
    {
        BeginAtHome();
        ClaimLevels();
        Wallet.Economy.AddItem(HomeScreen.Items.ThousandExperience.Create(3));
        foreach (var type in new[] { "Cash", "Dice" })
            Wallet.Earn(type.GetEconomyItem(50000)!, "Setting out");
        var teams = WendlowManager.TeamsManager;
        Loop.Run(async () => await teams.JoinTeam((await teams.GetTeams(maxMembers: 40))[0].Id!));
        _diary!.HasSetOut = true;
        Loop.Run(() => WendlowUserDataManager.SaveToBackend(true));
    }

    string Act(Chance chance)
    {
        if (Scene.First<RedeemCodeView>(hidden: false) is { } codes && codes.CodeInputField.Text == "")
            Player.Type(chance.Pick(["BONVOYAGE", "POSTCARD", "EARLYBIRD"]));
        // Chance alone would too rarely pick what the game is about: the right answer and "Roll".
        if ((RightAnswerInSight ?? Player.Read(text => text == "Roll")) is not { } next || chance.Hit(0.6f))
            return Player.TapAnything(chance);
        Player.Tap(next.Box.Center);
        return next.Text;
    }

    /// Runs in every frame: tells of errors, and how long she has played.
    void Watch()
    {
        // If she left her team in the last moment, the service knows it and the document does not.
        if ((string?)Changes.Find(it => it.Name == "TeamId")?.Before is { } team)
            Guard.Call(() => AssertOutOf(team));
        // Her diary goes on while the game starts.
        Changes.RemoveAll(it => it.Name.StartsWith("Currencies.diary."));
        foreach (var fault in Errors.Concat<object>(Changes))
            Tell("fault", $"{fault} after {string.Join(", ", _taps)}");
        Errors.Clear();
        Changes.Clear();
        if (!WendlowUserDataManager.HasData || EconomyManager.Current == null)
            _diary = null;
        else if (_diary == null)
            OpenDiary();
        else if (CurrencyTracker.Instance is { } statistics and not Gifts)
            CurrencyTracker.Instance = new Gifts(_diary, statistics);
        if (_diary is { HasSetOut: true })
            Tell("playing", Played());
    }

    void OpenDiary()
    {
        var pages = WendlowManager.UserDataManager;
        var diary = _diary = pages.GetData<Diary>("diary");
        pages.SetData(diary, "diary");
        diary.Begins = diary.Seconds - Loop.RealTime;
        Tell("found", $"{diary.Save} {Played()} {Purse()}");
        var save = WendlowUserDataManager.OnSendDataToBackend;
        WendlowUserDataManager.OnSendDataToBackend = () =>
        {
            diary.Save++;
            diary.Seconds = diary.Begins + Loop.RealTime;
            Tell("saving", $"{diary.Save} {Played()} {Purse()}");
            save?.Invoke();
        };
    }

    /// The seconds that she has played in all her lives together.
    string Played() => (_diary!.Begins + Loop.RealTime).ToString("f1", CultureInfo.InvariantCulture);

    sealed class Diary
    {
        public bool HasSetOut { get; set; }
        public int Save { get; set; }
        public double Seconds { get; set; }
        public HashSet<string> Gifts { get; set; } = [];

        [JsonIgnore] public double Begins { get; set; }
    }

    /// Listens to what the statistics are told.
    sealed class Gifts(Diary diary, ICurrencyTrackingListener statistics) : ICurrencyTrackingListener
    {
        public void CurrencyGot(string currencyType, int amount, string reason)
        {
            if (OneTimeGifts.Contains(reason) && !diary.Gifts.Add($"{reason}: {amount} {currencyType}"))
                Tell("fault", $"{reason} has given {amount} {currencyType} twice.");
            statistics.CurrencyGot(currencyType, amount, reason);
        }

        public void CurrencyUsed(string currencyType, int amount, string reason) => statistics.CurrencyUsed(currencyType, amount, reason);
    }
}
