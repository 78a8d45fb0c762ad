using System.Globalization;

namespace Wendlow;

/// The one place that decides what she hears of by itself, at a start or after a round. There are three kinds of such screens:
/// What may be too late tomorrow comes at once: a streak in danger, or the prize of a race.
/// Results wait safely, so they only fill up a row of two. The others come after the next round.
/// News comes alone, and some rounds apart. Only the piggy bank follows its own explanation.
/// Results take turns, and so does news, also over restarts. So each comes some time, and none is lost.
public sealed partial class AutoPopupManager : MonoPersistentSingleton<AutoPopupManager>
{
    // The moments at which it is asked.
    public const string Startup = "startup", PlayRound = "playRound", TraveledBackFromSD = "traveledBackFromSD";

    public const string LastSeenOfferCarouselKey = "LastSeenOfferCarousel";

    const string RoundsSinceNewsKey = "AutoPopupManager_RoundsSinceNews";

    /// Seconds in which what came before may end.
    const float Breather = 0.5f;

    /// So many popups may come in a row before she can play on.
    const int MostInARow = 2;

    const int RoundsBetweenNews = 3;

    /// Stands for all raids among the ids of events and far places that rest for a while.
    const long Raids = -1;

    readonly Dictionary<long, DateTime> _restUntil = [];
    readonly ViewLoader _popupViewLoader = ViewLoader.Template(() => new PopupView());
    AutoPopupSettings _settings = null!;
    IEnumerable<Task> _landing = [];
    int _inARow;
    bool _offersDue;

    /// Where the popups stand that it opens, so that the dimming stays from one to the next.
    public PopupView PopupView => _popupViewLoader.GetView<PopupView>()!;

    static int RoundsSinceNews
    {
        get => Preferences.Player.Int(RoundsSinceNewsKey, RoundsBetweenNews);
        set => Preferences.Player.Set(RoundsSinceNewsKey, value);
    }

    /// Looked at only when she starts, so that no newcomer is offered a purchase in the middle of her lessons.
    static bool AreOffersDue =>
        EconomyManager.Instance.ProgressionCurrencyAmount >= FirebaseManager.GetRemoteConfigIntValue("OfferAutoPopupLevelRequirement")
        && OlvixApi.AssumedBackendTime.ToUnixTimestamp()
            >= (Preferences.Player.Long(LastSeenOfferCarouselKey) ?? 0) + 60L * FirebaseManager.GetRemoteConfigIntValue("OfferCarouselCooldownMinutes");

    public void Init(AutoPopupSettings settings) => _settings = settings;

    /// `tasks` are rewards on their way. They land first, or their numbers would stand over the popup.
    public async Task ShowAutoPopups(FlowStack stack, CancellationToken token, string placement, IEnumerable<Task>? tasks)
    {
        await Game.Seconds(Breather, token);
        _inARow = 0;
        _landing = tasks ?? [];
        if (placement == Startup)
        {
            _offersDue = AreOffersDue;
            _settings.Home.ForceRefreshDaily();
            await Try(() => CheckStreakFreezes(stack, token), token);
        }
        await Try(() => ShowFinishedEvent(stack, token), token);

        await TakeTurns("Result", MostInARow, token,
            () => AskForReport(stack),
            () => ShowEventResult(stack, token),
            // She can strike back only from her city.
            () => Rests(Raids) || _settings.Home.TravelledToStarDestination ? Task.CompletedTask : ShowRaids(stack),
            () => ShowDestinationResult(stack, token));

        if (placement == PlayRound)
            RoundsSinceNews++;
        if (RoundsSinceNews < RoundsBetweenNews || _inARow > 0)
            return;
        await TakeTurns("News", 1, token,
            () => ShowOffers(stack),
            () => ShowNewEvent(stack, token),
            () => AskForFeedback(stack),
            // She has played before she judges, and before she is taken through several screens.
            () => placement == PlayRound ? AskForRating(stack) : Task.CompletedTask,
            () => placement == PlayRound ? IntroducePiggyBank(stack) : Task.CompletedTask);
        if (_inARow > 0)
            RoundsSinceNews = 0;
    }

    /// The raids that she has not heard of, and her answer to each of them.
    public async Task ShowRaids(FlowStack stack)
    {
        while (WendlowUserDataManager.HasBoardReports())
        {
            LetRest(Raids);
            await Open(stack, _settings.BoardReportScreen);
            var reports = _settings.BoardReportScreen as BoardReportViewController;
            if (reports?.StrikeBackAt is { } raider)
                await reports.BoardViewController.Raid(raider);
            if (!WendlowUserDataManager.HasBoardReports())
                _restUntil.Remove(Raids);
            if (reports?.StrikeBackAt == null)
                return;
            // The next popup keeps one picture of what lies behind it, so the camera has to be back.
            await Game.Seconds(AttackOpponentViewController.CameraTurn);
        }
    }

    public Task RecheckStreakFreezes(FlowStack stack, CancellationToken token) => CheckStreakFreezes(stack, token);

    /// One that fails keeps neither the others nor the player waiting.
    static Task Try(Func<Task> popup, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        return Guard.Await("An automatic popup failed.", popup);
    }

    /// Asks them round and round until there are `most` in a row, or none has anything to say. The next time the one behind the last is asked first.
    async Task TakeTurns(string kind, int most, CancellationToken token, params IReadOnlyList<Func<Task>> popups)
    {
        var key = "AutoPopupManager_Next" + kind;
        for (var silent = 0; silent < popups.Count && _inARow < most;)
        {
            var turn = Preferences.Player.Int(key) % popups.Count;
            // Stored now, since she may close the game while the popup is open.
            Preferences.Player.Set(key, turn + 1);
            var before = _inARow;
            await Try(popups[turn], token);
            silent = _inARow > before ? 0 : silent + 1;
        }
    }

    /// Goes through them until one has opened something.
    async Task ShowFirst<T>(IEnumerable<T> candidates, Func<T, Task> show, CancellationToken token)
    {
        var before = _inARow;
        foreach (var candidate in candidates.ToArray())
        {
            await Try(() => show(candidate), token);
            if (_inARow > before)
                return;
        }
    }

    Task Open(FlowStack stack, IViewController screen) => Open(screen, () => stack.Push(screen));

    Task Open(IBaseViewController screen, Func<Task> push) => Open(screen, async () =>
    {
        await push();
        return true;
    });

    async Task<T> Open<T>(IBaseViewController screen, Func<Task<T>> push)
    {
        _inARow++;
        await Task.WhenAll(_landing).Quiet();
        var guest = screen as IHostedViewController;
        guest?.Host = PopupView;
        try
        {
            return await push();
        }
        finally
        {
            guest?.Host = null;
        }
    }

    bool Rests(long id) => OlvixApi.AssumedBackendTime < _restUntil.GetValueOrDefault(id);

    void LetRest(long id) => _restUntil[id] = OlvixApi.AssumedBackendTime + PendingPeriod.Rest;

    /// About a question that the player has flagged while she answered it.
    async Task AskForReport(FlowStack stack)
    {
        var content = WendlowManager.DataManager;
        if (content.GetPendingReports() is not [var question, ..])
            return;
        _settings.ReportQuestionScreen.Init(question, inMainView: true);
        if (await Open(_settings.ReportQuestionScreen, () => stack.Push(_settings.ReportQuestionScreen)))
            content.RemoveRecentQuestion(question);
        content.RemovePendingReport(question);
    }

    async Task IntroducePiggyBank(FlowStack stack)
    {
        var bank = _settings.PiggyBankFeature;
        if (WendlowUserDataManager.SeenPiggyBankOnboarding || !_settings.OfferFeatureController.IsFeatureActive(bank.TypeName) || !bank.IsUnlocked)
            return;
        _settings.PiggyBankInfoScreen.Init(1);
        await Open(stack, _settings.PiggyBankInfoScreen);
        // Escape means that she has seen enough; the bank has a button of its own.
        if (!_settings.PiggyBankInfoScreen.WasLeftByBackKey)
            await Open(stack, _settings.PiggyBankScreen);
        WendlowUserDataManager.SeenPiggyBankOnboarding = true;
    }

    async Task ShowOffers(FlowStack stack)
    {
        if (!_offersDue)
            return;
        _offersDue = false;
        foreach (var offer in _settings.OfferFeatureController.GetActiveFeatures())
        {
            if (offer.FeatureContent is not OfferFeatureContent content || !_settings.AutoPopupOffers.Contains(content))
                continue;
            if (!content.CanPurchase)
                Log.Info($"Offer {content} is not available for purchase");
            else if (content.IsAffordable && content.GetViewController() is ManagedViewController<ShopView> screen)
                await Open(screen, () => stack.PushOffer(offer));
        }
        Preferences.Player.Set(LastSeenOfferCarouselKey, OlvixApi.AssumedBackendTime.ToUnixTimestamp().ToString(CultureInfo.InvariantCulture));
    }
}
