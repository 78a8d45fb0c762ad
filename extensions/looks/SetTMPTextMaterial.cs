/*
 * Puts the state's material on the label at once, without blending.
 */
namespace Olvix;

public sealed class SetTMPTextMaterial(Label target, params IReadOnlyList<TextMaterial> values)
    : InstantStateSwitcher<TextMaterial>(material => material.PutOn(target), values);
