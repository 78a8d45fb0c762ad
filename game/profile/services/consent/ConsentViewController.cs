/*
 * Shows the consent sheet and stores the answer. `Init` must come before the push, because
 * `InitView` and `InternalPush` read the mode it sets. Each answer goes through `Answer`, which
 * also closes the sheet.
 */
namespace Wendlow;

/// The consent sheet. The short question cannot be left without an answer; the switches, opened by themselves, can.
public sealed class ConsentViewController : ManagedViewController<ConsentView>
{
    /// <summary>
    /// Tells how the sheet was opened, not which layer shows: it stays false after "choose", so the
    /// close button stays hidden there.
    /// </summary>
    bool _detailed;

    public ConsentViewController() => ViewLoader = ViewLoader.Template(() => new ConsentView());

    public void Init(bool detailed) => _detailed = detailed;

    public override void InitView(ConsentView view)
    {
        view.DetailedStateChanger.SetState(_detailed);
        view.CloseButton.Active = _detailed;
        view.StatisticsToggle.On = PrivacyChoice.Allows(Purposes.Statistics);
        view.AttributionToggle.On = PrivacyChoice.Allows(Purposes.Attribution);
    }

    public override Task InternalPush(FlowStack stack, ConsentView view, CancellationToken token) => RunActions(actions =>
    {
        // From the short question, back only returns from the switches to it and never closes.
        // Opened in detail, it closes without storing the switches.
        actions.OnBack(_detailed ? Close : () => view.DetailedStateChanger.SetState(false));
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        actions.Add(new FlowAction(view.AcceptButton.OnClickAsync, () => Answer(Purposes.All)));
        actions.Add(new FlowAction(view.DeclineButton.OnClickAsync, () => Answer(Purposes.None)));
        actions.Add(new FlowAction(view.ChooseButton.OnClickAsync, () => view.DetailedStateChanger.SetState(true)));
        // With only statistics on, this gives `Statistics | None`, which is `Statistics` alone.
        actions.Add(new FlowAction(view.SaveButton.OnClickAsync, () =>
            Answer((view.StatisticsToggle.On ? Purposes.Statistics : Purposes.None) | (view.AttributionToggle.On ? Purposes.Attribution : Purposes.None))));
    });

    void Answer(Purposes allowed)
    {
        PrivacyChoice.Make(allowed);
        Preferences.Device.Save();
        Close();
    }
}
