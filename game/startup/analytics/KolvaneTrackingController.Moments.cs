/*
 * Maps what the screens and the currency tracker report to named events. A handler takes the
 * default parameters, usually with the player's statistics added, and `Send` lays its own values
 * on top. Milestones also go to two more providers through `TellProviders`, and some moments count
 * as onboarding phases, which `LogOnboardingPhase` drops once they are marked on the device.
 */
using static Wendlow.OnboardingPhaseSteps;

namespace Wendlow;

/// What the screens and the economy report.
partial class KolvaneTrackingController : ICurrencyTrackingListener, IBoardViewTrackingListener, IQuestionViewControllerTrackingListener,
    IHelpCityTabTrackingListener, IHomeViewTrackingListener, IWorldMapTrackingListener, IExperienceLevelUpTrackingController, IChooseCityTrackingListener
{
    public void CurrencyGot(string currencyType, int amount, string reason) => SendCurrency("CurrencyGot", currencyType, amount, reason);

    public void CurrencyUsed(string currencyType, int amount, string reason) => SendCurrency("CurrencyUsed", currencyType, amount, reason);

    public void PlayRound(int diceResult, string landingTileType)
    {
        Send("Roll_Dice", BaseWithStatistics(), ("Landing_Tile", landingTileType));
        LogOnboardingPhase(FirstRoll);
    }

    public void OnLandmarkVisited(int landmarkIndex)
    {
        Send("Landmark_Visited", BaseWithStatistics());
        LogOnboardingPhase(VisitLandmark);
    }

    public void OnLandmarkCompleted(int landmarkIndex)
    {
        Send("Landmark_Completed", BaseWithStatistics());
        TellProviders("Landmark_Completed");
        LogOnboardingPhase(CompletedLandmark);
    }

    /// <summary>
    /// Sends no event of its own; it only marks the phase, so later jobs add nothing.
    /// </summary>
    public void OnJobCompleted(string jobItemType) => LogOnboardingPhase(JobCompleted);

    /// <summary>
    /// A job question can complete two phases, the general one and its own; any other type
    /// completes only the first.
    /// </summary>
    public void OnQuestionAnswered(QuestionType questionType, long questionId, long jobId, int answer)
    {
        Send("question", BaseWithStatistics(), ("q_id", questionId), ("j_id", jobId), ("q_type", questionType), ("answer", answer));
        LogOnboardingPhase(QuestionAnswer);
        if (questionType == QuestionType.JobQuestion)
            LogOnboardingPhase(JobQuestion);
    }

    public void OnHelpLocalUpgrade(string city, string local, int step)
    {
        Send("Help_Local", BaseWithStatistics(), ("City", city), ("Local", local), ("Step", step));
        TellProviders($"Help_Local_{local}_{step}");
    }

    public void OnLevelUp()
    {
        var parameters = BaseWithStatistics();
        Send("Level_Up", parameters);
        // The level is read back from the map just sent, so both reports agree: level 7 gives
        // "Level_Up_7". While the statistics have no experience to read, the key is missing and
        // "0" takes its place.
        TellProviders("Level_Up_" + parameters.GetValueOrDefault("Level", "0"));
    }

    public void OnTravel(string destination, bool chooseDestination, bool fromWorldMap, bool unlockPurchase)
    {
        (string, object?)[] choice = chooseDestination ? [("FromWorldMap", fromWorldMap), ("UnlockNow", unlockPurchase)] : [];
        // Where the player could not choose, the two details of the choice are left out rather
        // than sent as false.
        SendTravel(destination, [("PurchaseCityEnabled", chooseDestination), .. choice]);
    }

    public void OnTravel(string destination, bool stayed) => SendTravel(destination, [("Stayed", stayed)]);

    public void OnVisit(string destination) => Send("Visit", BaseWithStatistics(), ("Destination", destination));

    public void OnOutOfContent() => Send("out_of_content", Base());

    public void OnShowOutOfContent() => Send("show_out_of_content", Base());

    public void LogAdRevenue(double revenue, string? currency, string? revenueType, string? placement) =>
        Send("ad_revenue", BaseWithStatistics(), ("revenue", revenue), ("currency", currency), ("revenue_type", revenueType), ("placement", placement));

    public void FriendsInvited() => Send("Share", [], ("Method", "Default"), ("Type", "Affiliate"));

    static Dictionary<string, string?> Base() => KolvaneUtils.GetDefaultEventParameters();

    /// The milestones that tell a good player from a passing one.
    static void TellProviders(string eventName)
    {
        OlvixSingular.LogSingularEvent(eventName);
        FirebaseManager.LogEvent(eventName);
    }

    /// <summary>
    /// The statistics are written into the map that `Base` returns, and that same map is handed on.
    /// </summary>
    Dictionary<string, string?> BaseWithStatistics() => WithStatistics(Base());

    void SendCurrency(string eventName, string currencyType, int amount, string reason)
    {
        // `LogEvent` would drop the event anyway; asking first spares the parameters and the
        // multiplier. Currency can be reported before `Init`, as the constructor already listens.
        if (KolvaneAnalytics != null)
            Send(eventName, Base(), ("Currency_Type", currencyType), ("Amount", amount), ("Multiplier", WendlowUserDataManager.GetDiceMultiplier()),
                ("reason", reason));
    }

    void SendTravel(string destination, (string, object?)[] how)
    {
        Send("Travel", BaseWithStatistics(), [("Destination", destination), .. how]);
        // The name carries the number of completed boards: three give "Travel_3" and an empty list
        // "Travel_0", while a missing journey or list counts as 1.
        TellProviders($"Travel_{WendlowUserDataManager.Data.CurrentJourney?.CompletedBoards?.Count ?? 1}");
    }
}
