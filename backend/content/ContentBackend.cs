namespace Olvix;

/// One host of the content services: cities, questions, settings, and helpers such as the newsletter.
public sealed class ContentBackend(string address)
{
    /// Ends in a slash; endpoints are added as they are.
    public string Address { get; } = address.EndsWith('/') ? address : address + "/";

    /// With a key, questions travel encrypted.
    public string? Key { get; init; }

    /// What the host wants to see besides.
    public string Token { get; init; } = "";
    public string Secret { get; init; } = "";

    /// How many seconds an attempt may take.
    public float Timeout { get; init; } = 15;

    /// Nothing when no answer came that can be read. Only who cannot go on without one insists, and waits as long as the service is silent.
    public Task<ContentBackendResult<T>?> SendPostRequest<T>(string endpoint, object data, bool insist = false) => Send<T>(endpoint, data, insist);

    public Task<ContentBackendResult<T>?> SendGetRequest<T>(string endpoint) => Send<T>(endpoint, null, false);

    async Task<ContentBackendResult<T>?> Send<T>(string endpoint, object? data, bool insist)
    {
        var call = new FormCall(this, endpoint, data);
        var reply = await Exchange.Ask(call.Pack, insist);
        if (!reply.Ok)
            return null;
        try
        {
            return Json.Read<ContentBackendResult<T>>(call.Open(reply));
        }
        catch (Exception e)
        {
            Log.Error($"The answer from {Address}{endpoint} cannot be read.", e);
            return null;
        }
    }
}
