using System.Globalization;
using static Wendlow.RatePopupView.RatePopupViewState;

namespace Wendlow;

/// Asks for a rating. Who goes to give one, or leaves by the back key, may be asked again after two weeks;
/// any other answer says how long, and for how many cities, she is left in peace.
public sealed class RatePopupViewController : ManagedViewController<RatePopupView>
{
    const string BoardsKey = "RequiredCompletedBoards", NextTimeKey = "RatePopupNextTime", LastSeenKey = "RatePopupLastSeen", VersionKey = "LastVersionRated";
    const string RemoteBoardsKey = "RatePopupMinimumCompletedBoards", NoVersion = "0.0.0";
    const int FewestBoards = 2;

    public RatePopupViewController() => ViewLoader = ViewLoader.Template(() => new RatePopupView());

    public static int RequiredCompletedBoards
    {
        get => Preferences.Player.Int(BoardsKey, GetRemoteConfigIntValue());
        set
        {
            Preferences.Player.Set(BoardsKey, value);
            Preferences.Player.Save();
        }
    }

    /// In Unix seconds, like `LastSeen`.
    public static long NextTimeToSee { get => ReadTime(NextTimeKey); set => Store(NextTimeKey, value); }

    public static long LastSeen { get => ReadTime(LastSeenKey); set => Store(LastSeenKey, value); }

    /// No rating sets it so far, and nothing goes by it.
    public static Version LastVersionRated
    {
        get => Version.TryParse(Preferences.Player.Text(VersionKey), out var version) ? version : new(NoVersion);
        set => Store(VersionKey, value);
    }

    public static Version CurrentVersion => new(App.Version);

    static int CompletedBoards => WendlowUserDataManager.Data.CurrentJourney.CompletedBoards.Count;

    public static bool CanShowRatingPopup() => CompletedBoards >= RequiredCompletedBoards && InDays(0) >= NextTimeToSee;

    /// How many cities it takes until an answer has said otherwise.
    public static int GetRemoteConfigIntValue() =>
        FirebaseManager.HasRemoteConfigValue(RemoteBoardsKey) ? FirebaseManager.GetRemoteConfigIntValue(RemoteBoardsKey) : FewestBoards;

    public static void Reset()
    {
        RequiredCompletedBoards = GetRemoteConfigIntValue();
        LastSeen = 0;
        NextTimeToSee = 0;
        LastVersionRated = new(NoVersion);
    }

    /// Mail programs take a plus sign for itself, not for a space.
    public static string MyEscapeURL(string text) => Addresses.Escape(text);

    public override void InitView(RatePopupView view)
    {
        view.Init();
        LastSeen = InDays(0);
        NextTimeToSee = InDays(14);
    }

    public override Task InternalPush(FlowStack stack, RatePopupView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, CloseButtonPressed);
        actions.Add(new FlowAction(view.EnjoyingYesButton.OnClickAsync, EnjoyingYesButtonClicked));
        actions.Add(new FlowAction(view.EnjoyingNoButton.OnClickAsync, EnjoyingNoButtonClicked));
        actions.Add(new FlowAction(view.RateYesButton.OnClickAsync, RateYesButtonClicked));
        actions.Add(new FlowAction(view.RateNoButton.OnClickAsync, RateNoButtonClicked));
        actions.Add(new FlowAction(view.ImproveYesButton.OnClickAsync, ImproveYesButtonClicked));
        actions.Add(new FlowAction(view.ImproveNoButton.OnClickAsync, ImproveNoButtonClicked));
    });

    static long InDays(int days) => OlvixApi.AssumedBackendTime.AddDays(days).ToUTCUnixTimestamp();

    static long ReadTime(string key) => Preferences.Player.Long(key) ?? 0;

    static void Store(string key, object value)
    {
        Preferences.Player.Set(key, Convert.ToString(value, CultureInfo.InvariantCulture));
        Preferences.Player.Save();
    }

    void CloseButtonPressed() => AskAgain(CompletedBoards + 1, days: 4);

    void EnjoyingYesButtonClicked() => View.StateChanger.SetStateAnimated(GLAD, View);

    void EnjoyingNoButtonClicked() => View.StateChanger.SetStateAnimated(SORRY, View);

    void RateYesButtonClicked()
    {
        Desktop.Open(Addresses.Store);
        Close();
    }

    void RateNoButtonClicked() => AskAgain(CompletedBoards + 1, days: 4);

    void ImproveYesButtonClicked()
    {
        AskAgain(FewestBoards, days: 14);
        // The plus signs reach the mail as they are: the subject is one word.
        Addresses.OpenMail(Addresses.SupportMail, $"Wendlow+{App.Version}+User+{WendlowUserDataManager.PlayerID}");
    }

    void ImproveNoButtonClicked() => AskAgain(FewestBoards, days: 7);

    void AskAgain(int boards, int days)
    {
        RequiredCompletedBoards = boards;
        NextTimeToSee = InDays(days);
        Close();
    }
}
