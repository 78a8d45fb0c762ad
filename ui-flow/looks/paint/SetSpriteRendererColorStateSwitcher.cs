/*
 * Blends the tint of the picture on a panel in the scene.
 */
namespace Vistrel;

public sealed class SetSpriteRendererColorStateSwitcher(Panel3D target, params IReadOnlyList<SKColor> values)
    : AnimatedStateSwitcher<SKColor>(() => Sprite(target).Tint, color => Sprite(target).Tint = color, Calc.Blend, values)
{
    public override SKColor DefaultValue => SKColors.White;

    /// <summary>
    /// Searched anew at each read and write; throws without an image.
    /// </summary>
    static Image Sprite(Panel3D panel) => panel.Content.Find<Image>() ?? throw new InvalidOperationException($"{panel} shows no picture.");
}
