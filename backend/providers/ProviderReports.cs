namespace Olvix;

/// Takes what a local provider has to report to the game's own service, which keeps it beside the game's events.
sealed class ProviderReports(KolvaneWww www, string provider, Purposes purpose)
{
    public void Send(string name, object? parameters = null, object? userProperties = null)
    {
        if (!PrivacyChoice.Allows(purpose))
            return;
        var form = KolvaneUtils.GetDefaultParameters();
        form["provider"] = provider;
        form["event_name"] = name;
        form["event_parameters"] = Json.Write(parameters ?? new { });
        if (userProperties != null)
            form["user_properties"] = Json.Write(userProperties);
        www.Post("provider_event.php", form).Forget();
    }
}
