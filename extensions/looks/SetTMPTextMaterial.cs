namespace Olvix;

/// Gives a text another rim and shadow.
public sealed class SetTMPTextMaterial(Label target, params IReadOnlyList<TextMaterial> values)
    : InstantStateSwitcher<TextMaterial>(material => material.PutOn(target), values);
