/*
 * Runs the popup in which one button begins or ends the support. ToggleSupport goes by the state
 * the button shows: it clears the support, or lets ValidateCreatorCode ask the service and store
 * code and name. The view is then redrawn from CreatorSupport, unless the token was cancelled.
 * InitView has to run first, because the other methods use the _view it stores.
 */
namespace Wendlow;

/// Begins the support of a creator whose code the service knows, or ends it.
public sealed class SupportACreatorViewController : ManagedViewController<SupportACreatorView>
{
    SupportACreatorView _view = null!;

    public SupportACreatorViewController() => ViewLoader = ViewLoader.Template(() => new SupportACreatorView());

    public override void InitView(SupportACreatorView view)
    {
        _view = view;
        UpdateView(animated: false);
        view.CreatorCodeInputField.Text = WendlowUserDataManager.DiverCreatorCode ?? "";
    }

    public void UpdateView(bool animated)
    {
        var state = CreatorSupport.IsActive ? CreatorSupport.Supporting : Terms.Get("Creators/CurrentlyNotSupporting");
        _view.SupportActiveStateChanger.Show(animated, _view);
        _view.DescriptionText.Markup = $"{Terms.Get("Creators/Description")}\n\n{state}";
        // The code can be edited only while nobody is supported; ending the support unlocks the
        // field at the next redraw.
        _view.CreatorCodeInputField.Enabled = !CreatorSupport.IsActive;
    }

    public override Task InternalPush(FlowStack stack, SupportACreatorView view, CancellationToken token)
    {
        InitView(view);
        view.CreatorCodeInputField.Focus();
        return RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add("Support", view.SupportButton.OnClickAsync, () => Leavable.Await(() => ToggleSupport(token), view.CloseButton, Close, token));
        });
    }

    async Task ToggleSupport(CancellationToken token)
    {
        if (_view.SupportActiveStateChanger.CurrentState)
        {
            _view.CreatorCodeInputField.Text = "";
            CreatorSupport.End();
        }
        else
            await ValidateCreatorCode(_view.CreatorCodeInputField.Text, token);
        if (token.IsCancellationRequested)
            return;
        UpdateView(animated: false);
        _view.CreatorCodeInputField.Focus();
    }

    async Task ValidateCreatorCode(string code, CancellationToken token)
    {
        Log.Info($"SupportACreatorViewController :: ValidateCreatorCode {code}");
        OlvixCreator? creator = null;
        // The lambda returns true once the service has replied, even with a null creator. That
        // tells an unknown code from a call that did not get through.
        var answered = await ServiceCalls.Ask(async () =>
        {
            creator = await WendlowManager.OlvixCreators.ValidateCreatorCode(code);
            return true;
        });
        // Who has left meanwhile supports nobody unawares.
        if (token.IsCancellationRequested)
            return;
        if (creator != null)
            CreatorSupport.Begin(code, creator.Name);
        else
            _view.Refuse(answered ? "Creators/InvalidCode" : "NoConnection");
    }
}
