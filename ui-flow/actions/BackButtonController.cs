namespace Vistrel;

/// A back button that stands in the scene, apart from the screen that it closes.
public sealed class BackButtonController(string tag)
{
    readonly FindInSceneWithTagViewLoader _buttonViewLoader = new(tag);

    public Task WaitForClickBack(CancellationToken token) => _buttonViewLoader.GetView<Button>()?.OnClickAsync(token) ?? Game.Until(() => false, token);
}
