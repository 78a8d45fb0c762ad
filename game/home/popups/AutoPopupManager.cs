using System.Globalization;

namespace Wendlow;

/// The one place that decides which screens open by themselves. They come one after the other, always in the same order,
/// and never so many that the board is forgotten: what the player does not meet now she meets after one of the next rounds.
public sealed partial class AutoPopupManager : MonoPersistentSingleton<AutoPopupManager>
{
    // The moments at which it is asked.
    public const string Startup = "startup", PlayRound = "playRound", TraveledBackFromSD = "traveledBackFromSD";

    public const string LastSeenOfferCarouselKey = "LastSeenOfferCarousel";

    /// Milliseconds in which what came before may end.
    const int Breather = 500;

    /// So many may come before she can play on.
    const int MostInARow = 2;

    /// What has only news for her comes alone, and so many rounds apart.
    const int RoundsBetweenNews = 3;

    AutoPopupSettings _settings = null!;
    int _inARow, _roundsSinceNews = RoundsBetweenNews;
    bool _offersDue;

    public PopupView PopupView => field ??= Add(new PopupView());

    bool HasRoom => _inARow < MostInARow;

    public void Init(AutoPopupSettings settings) => _settings = settings;

    /// `tasks` are rewards on their way, which the popup of an event lets land first.
    public async Task ShowAutoPopups(FlowStack stack, CancellationToken token, string placement, IEnumerable<Task>? tasks)
    {
        await Game.Delay(Breather, token);
        _inARow = 0;
        if (placement == PlayRound)
            _roundsSinceNews++;
        _offersDue |= placement == Startup;

        // Nobody keeps the prize of a race for later, and tomorrow it may be too late to save the streak.
        await Step(() => ShowFinishedRaces(stack, tasks));
        if (placement == Startup)
        {
            _settings.Home.ForceRefreshDaily();
            await Step(() => CheckStreakFreezes(stack, token));
        }

        // All of this waits for her, so what finds no room comes after the next round.
        await Result(() => AskForReports(stack));
        await Result(() => ShowEventResults(stack, token));
        await Result(() => ShowRaids(stack));
        await Result(() => ShowDestinationResults(stack));

        if (_offersDue)
            await News(() => ShowOffers(stack));
        await News(() => ShowNewEvent(stack, tasks));
        if (placement == PlayRound)
            await News(() => AskForRating(stack));
        await News(() => AskForFeedback(stack));
        // It takes several screens, so she plays first.
        if (placement != Startup)
            await News(() => IntroducePiggyBank(stack));

        // One that fails keeps neither the others nor the player waiting.
        Task Step(Func<Task> step)
        {
            token.ThrowIfCancellationRequested();
            return Guard.Await($"An automatic popup failed at \"{placement}\".", step);
        }

        Task Result(Func<Task> step) => HasRoom ? Step(step) : Task.CompletedTask;

        async Task News(Func<Task> step)
        {
            if (_inARow > 0 || _roundsSinceNews < RoundsBetweenNews)
                return;
            await Step(step);
            if (_inARow > 0)
                _roundsSinceNews = 0;
        }
    }

    /// The raids that she has not heard of, and her answer to one of them.
    public async Task ShowRaids(FlowStack stack)
    {
        if (!WendlowUserDataManager.HasBoardReports())
            return;
        await Open(stack, _settings.BoardReportScreen);
        if (_settings.BoardReportScreen is BoardReportViewController { StrikeBackAt: { } raider } reports)
            await reports.BoardViewController.Raid(raider);
    }

    public Task RecheckStreakFreezes(FlowStack stack, CancellationToken token) => CheckStreakFreezes(stack, token);

    Task Open(FlowStack stack, IViewController screen)
    {
        _inARow++;
        return stack.Push(screen);
    }

    /// About the questions that the player has flagged while she answered them.
    async Task AskForReports(FlowStack stack)
    {
        var content = WendlowManager.DataManager;
        while (HasRoom && content.GetPendingReports() is [var question, ..])
        {
            _inARow++;
            content.RemovePendingReport(question);
            _settings.ReportQuestionScreen.Init(question, inMainView: true);
            if (await stack.Push(_settings.ReportQuestionScreen))
                content.RemoveRecentQuestion(question);
        }
    }

    async Task IntroducePiggyBank(FlowStack stack)
    {
        var bank = _settings.PiggyBankFeature;
        if (WendlowUserDataManager.SeenPiggyBankOnboarding || !_settings.OfferFeatureController.IsFeatureActive(bank.TypeName) || !bank.IsUnlocked)
            return;
        _settings.PiggyBankInfoScreen.Init(1);
        await Open(stack, _settings.PiggyBankInfoScreen);
        await Open(stack, _settings.PiggyBankScreen);
        WendlowUserDataManager.SeenPiggyBankOnboarding = true;
    }

    async Task ShowOffers(FlowStack stack)
    {
        _offersDue = false;
        var lastSeen = Preferences.Player.Long(LastSeenOfferCarouselKey) ?? 0;
        if (EconomyManager.Instance.ProgressionCurrencyAmount < FirebaseManager.GetRemoteConfigIntValue("OfferAutoPopupLevelRequirement")
            || OlvixApi.AssumedBackendTime.ToUnixTimestamp() < lastSeen + 60L * FirebaseManager.GetRemoteConfigIntValue("OfferCarouselCooldownMinutes"))
            return;
        foreach (var offer in _settings.OfferFeatureController.GetActiveFeatures())
        {
            if (offer.FeatureContent is not OfferFeatureContent content || !_settings.AutoPopupOffers.Contains(content))
                continue;
            if (!content.CanPurchase)
                Log.Info($"Offer {content} is not available for purchase");
            else if (content.GetViewController() is ManagedViewController<ShopView>)
            {
                _inARow++;
                await stack.PushOffer(offer);
            }
        }
        Preferences.Player.Set(LastSeenOfferCarouselKey, OlvixApi.AssumedBackendTime.ToUnixTimestamp().ToString(CultureInfo.InvariantCulture));
    }
}
