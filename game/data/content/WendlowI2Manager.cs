namespace Wendlow;

/// The language in which the services are asked for texts and questions.
public static class WendlowI2Manager
{
    /// 0 leaves the choice to the service.
    public static int GetLocale() => int.TryParse(Terms.Get("LocaleID"), out var locale) ? locale : 0;
}
