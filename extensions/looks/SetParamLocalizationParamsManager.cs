namespace Olvix;

/// Puts another word into a translated text.
public sealed class SetParamLocalizationParamsManager(LocalizedLabel target, string paramName, params IReadOnlyList<string> values)
    : InstantStateSwitcher<string>(value => target.SetParameter(paramName, value), values);
