namespace Wendlow;

public enum CityState
{
    Locked = 0,
    Unlocked = 1,
    Current = 2,
    Completed = 3,
}

/// A city as a stop on a line: its name, and a ray that leans the more the farther it lies from the middle. Only the gallery shows it.
public sealed class CityItemView : Node2D, IClickableItemView, IItemView<CityConfig>
{
    readonly PushButton _button = new() { Anchor = Anchor.Fill };
    readonly RoundedImage _ray = new() { Anchor = Anchor.Center, Pivot = new(0.5f, 1), Size = new(12, 130), CornerRadius = 6, Color = Hues.Paper };
    Action<IClickableItemView>? _onClickAction;
    CityConfig? _item;

    public CityItemView()
    {
        Size = new(280, Sizes.SmallButton);
        Children = [_ray, _button];
        StateChanger = new(new SetColorStateSwitcher(() => _button.Tone, tone => _button.Tone = tone, Hues.Off, Hues.Info, Hues.Gold, Hues.Go));
        _button.Clicked += () => _onClickAction?.Invoke(this);
    }

    public StateChanger<CityState> StateChanger { get; }

    /// Degrees for each unit of the canvas.
    public float RayRotationMultiplier { get; init; } = -0.1f;

    public void Init(CityConfig cityConfig)
    {
        _item = cityConfig;
        var middle = (Parent?.Parent as Node2D)?.Box.Center.X ?? 0;
        _ray.Angle = (Box.Center.X - middle) * RayRotationMultiplier;
        _button.Text = cityConfig.CityName;
    }

    public CityConfig? GetItem() => _item;

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction = action;

    public void UnregisterCallback() => _onClickAction = null;
}
