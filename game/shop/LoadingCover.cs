namespace Wendlow;

/// Lies over a shop while a purchase runs.
public sealed class LoadingCover : Node2D
{
    readonly LoadingIcon _icon = new() { Size = new(220) };

    public LoadingCover()
    {
        Active = false;
        Children = [new Cover(), _icon];
    }

    protected override void Appeared() => _icon.SetLoading(true, awaitAnimation: false);
}
