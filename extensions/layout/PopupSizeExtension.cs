using static Olvix.PopupTemplate;

namespace Olvix;

/// The sizes behind the names of a `PopupTemplate`. Most popups need none: they are as large as what lies on them.
public static class PopupSizeExtension
{
    public static Vector2 GetSize(this PopupSize size) => size switch
    {
        PopupSize.Small => new(950, 650),
        PopupSize.Medium => new(950, 1050),
        PopupSize.Large => new(950, 1350),
        PopupSize.Custom => Vector2.Zero,
        _ => throw new NotImplementedException($"No size assigned for preset {size}"),
    };
}
