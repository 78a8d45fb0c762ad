namespace Vistrel;

/// True when the player accepts the privacy policy. The back key is no answer.
public sealed class PrivacyPolicyViewController : ManagedResultViewController<bool, PrivacyPolicyView>
{
    public PrivacyPolicyViewController() => ViewLoader = ViewLoader.Template(() => new PrivacyPolicyView());

    /// Where the whole policy stands. Without an address there is no button for it.
    public string ReadMoreLink { get; set; } = "";

    public override void InitView(PrivacyPolicyView view) => view.ReadMoreButton.Active = ReadMoreLink != "";

    protected override async Task<bool> InternalPush(FlowStack stack, PrivacyPolicyView view, CancellationToken token)
    {
        var accepted = false;
        while (!IsClosing)
        {
            using var actions = new FlowActions(token, backEnabled: false);
            actions.Add("Accept", view.AcceptButton.OnClickAsync, () =>
            {
                accepted = true;
                Close();
            });
            if (view.CancelButton is { } decline)
                actions.Add("Cancel", decline.OnClickAsync, Close);
            actions.Add("ReadMore", view.ReadMoreButton.OnClickAsync, () => Desktop.Open(ReadMoreLink));
            await actions.OnInvokeAsync();
        }
        return accepted;
    }
}
