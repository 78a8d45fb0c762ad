namespace Wendlow;

/// Lies over another player's entry. A click brings a button that leads to her profile; a click elsewhere takes it away.
/// The screen has to wait for those clicks and call the methods that answer them. Today no screen does.
public sealed class InspectButtonOverlay : View
{
    /// Seconds for a press to find what lies under it.
    const float Settling = 0.1f;

    string _userID = "";

    public InspectButtonOverlay() => Children = [OverlayButton, InspectButton];

    public Button OverlayButton { get; } = new();
    public Button InspectButton { get; } =
        new PushButton(Terms.Get("Inspect"), Hues.Info) { Anchor = Anchor.Center, Height = Sizes.SmallButton, Active = false };

    public ProfilePopupViewController? ProfilePopupViewController { get; init; } = WendlowManager.ProfilePopupViewController;

    public bool InspectButtonActive => InspectButton.Active;

    public static bool IsPointerOverGameObject(Node node) => Pointer.IsOver(node);

    public void Init(string userID) => _userID = userID;

    public void OnOverlayPressed() => InspectButton.Active = true;

    public async Task OnAnyPressed(CancellationToken token)
    {
        await Flow.OnInputAsync(token);
        await Game.Seconds(Settling, token);
        if (!IsPointerOverGameObject(InspectButton))
            InspectButton.Active = false;
    }

    public Task OnInspectPressed(FlowStack stack, CancellationToken token)
    {
        InspectButton.Active = false;
        return ProfilePopupViewController is { } popup ? stack.Push(popup, _userID).WaitAsync(token) : Task.CompletedTask;
    }
}
