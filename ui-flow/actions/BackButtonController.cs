namespace Vistrel;

/// A back button that stands in the scene, apart from the screen that it closes.
public sealed class BackButtonController(string tag) : IBackButtonController
{
    readonly FindInSceneWithTagViewLoader _buttonViewLoader = new(tag);

    /// Finds it already, so that the log tells of a missing one at once.
    public void Init() => _buttonViewLoader.GetView<Button>();

    // The button belongs to its scene, which decides when it is seen.
    public void Show() { }
    public void Hide() { }

    public Task WaitForClickBack(CancellationToken token) => _buttonViewLoader.GetView<Button>()?.OnClickAsync(token) ?? Game.Until(() => false, token);
}
