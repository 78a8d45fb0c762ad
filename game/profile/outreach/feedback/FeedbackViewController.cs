/*
 * Sends the player's text to the feedback service, and tells whether the screen may open unasked.
 * `InternalPush` shows the form and leads the send button to `AskForMore` or `Send`, depending on
 * the length of the text. It builds the backend from `ApiHost`, which must therefore be set before
 * the screen is pushed. Opening the screen does not record the time; whoever opens it unasked has
 * to call `SetAutoShown`.
 */
using System.Globalization;

namespace Wendlow;

/// Sends what the player writes to the makers. `AutoPopupManager` opens it, but not often.
public sealed class FeedbackViewController : ManagedViewController<FeedbackView>
{
    const string AutoShownKey = "FeedbackAutoShown";
    /// <summary>
    /// `FeedbackTooShortMessage` names the 10 characters too, so the two must change together.
    /// </summary>
    const int ShortestText = 10, SecondsADay = 86_400;
    const float ThanksTime = 1.5f;

    /// <summary>
    /// Null until `Init`, and `ShouldAutoShow` is false for as long.
    /// </summary>
    Func<bool>? _shouldAutoShow;

    public FeedbackViewController() => ViewLoader = ViewLoader.Template(() => new FeedbackView());

    public string ApiHost { get; set; } = "";

    public ConfirmViewController? ConfirmViewController { get; set; }
    public string FeedbackTooShortTitle { get; set; } = "Feedback too short";
    public string FeedbackTooShortMessage { get; set; } = "Please provide more details in your feedback. It should be at least 10 characters long.";
    public string FeedbackTooShortButton { get; set; } = "OK";
    public long MinimumDaysBetweenAutoShow { get; set; } = 7;

    /// <summary>
    /// Needs the caller's condition and more than the full wait: with 7 days, over 604,800 seconds
    /// since the last time. If it was never shown, the last time is 0 and the wait has long passed.
    /// </summary>
    public bool ShouldAutoShow => _shouldAutoShow?.Invoke() == true && Now - LastAutoShown > MinimumDaysBetweenAutoShow * SecondsADay;

    /// In Unix seconds.
    public static long LastAutoShown => Preferences.Player.Long(AutoShownKey) ?? 0;

    static long Now => OlvixApi.AssumedBackendTime.ToUnixTimestamp();

    public void Init(Func<bool> shouldAutoShow) => _shouldAutoShow = shouldAutoShow;

    /// <summary>
    /// The invariant culture keeps the stored number independent of the player's language.
    /// </summary>
    public void SetAutoShown() => Preferences.Player.Set(AutoShownKey, Now.ToString(CultureInfo.InvariantCulture));

    public override void InitView(FeedbackView view) { }

    public override Task InternalPush(FlowStack stack, FeedbackView view, CancellationToken token)
    {
        // Brings back the form, in case the view still shows the thanks for an earlier text.
        view.FeedbackSentStateChanger.SetState(false);
        var service = new ContentBackend(ApiHost, timeout: 15, encryptionEnabled: true);
        return RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            // Nine characters bring the dialog, ten are sent.
            actions.Add(new FlowAction(view.SendButton.OnClickAsync, () => view.Feedback.Text.Length < ShortestText ? AskForMore() : Send(service, view)));
        });
    }

    /// The buttons wait for the answer, so that nothing is sent twice.
    async Task Send(ContentBackend service, FeedbackView view)
    {
        var reply = await service.SendPostRequest<int?>("send-feedback.php", new Dictionary<string, string>
        {
            ["game"] = App.Id,
            ["game_name"] = App.Name,
            ["version"] = App.Version,
            ["platform"] = KolvaneUtils.Platform,
            ["player"] = OlvixApi.PlayerID,
            ["feedback"] = view.Feedback.Text,
        });
        // A missing reply, a failed request and a code other than 0 all count as failure. The text
        // then stays in the field, so that she can try again; it is cleared only after a success.
        if (reply is not { Success: true, Code: 0 })
        {
            Log.Error("Failed to send feedback: " + Json.Write(reply));
            view.SendButton.Explain(Terms.Get("Feedback/Failed"), scale: 1);
            return;
        }
        view.Feedback.Text = "";
        view.FeedbackSentStateChanger.SetState(true);
        await Game.Seconds(ThanksTime, Game.RunToken);
        Close();
    }

    async Task AskForMore()
    {
        if (ConfirmViewController is not { } dialog)
            return;
        dialog.Init(Terms.OrText(FeedbackTooShortTitle), Terms.OrText(FeedbackTooShortMessage), Terms.OrText(FeedbackTooShortButton),
            showCancelButton: false, showCloseButton: true);
        await Stack.Push(dialog);
        // The view may be gone by the time the dialog closes. If not, the cursor returns to the
        // text.
        View?.Feedback.Focus();
    }
}
