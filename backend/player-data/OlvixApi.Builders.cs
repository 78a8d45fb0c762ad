namespace Olvix;

/// Questions that are ready to be sent; T is what the answer carries. A builder fails when it cannot tell the endpoint.
partial class OlvixApi
{
    /// Reads the T that this machine's key names.
    public static Request<T> BuildGetRequest<T>(string? endpoint = null) => Using("GET", Request<T>.Build(endpoint));

    /// The answer is the record as it was stored.
    public static Request<T> BuildSaveRequest<T>(T o, string? endpoint = null) where T : notnull => Using("POST", Request<T>.Build(o, endpoint, null));

    /// Acts on the record that `customKey` names, a team for instance.
    public static Request<T> BuildCustomSaveRequest<T>(object o, string? endpoint = null, string? customKey = null) =>
        Using("POST", Request<T>.Build(o, endpoint, customKey));

    /// The same as `BuildSaveRequest`. A `PushQuery` is about one record, so it goes by `BuildCustomSaveRequest`.
    public static Request<T> BuildPushRequest<T>(T o) where T : notnull => Using("POST", Request<T>.Build(o));

    public static Request<FindResults<T>> BuildFindRequest<T>(FindQuery o, string? endpoint = null) =>
        Using("POST", Request<FindResults<T>>.Build(o, endpoint, null));

    /// For a question whose class names the endpoint.
    public static Request<T> BuildCustomRequest<T>(object o) => Using("POST", Request<T>.Build(o));

    public static Request<T> BuildCustomRequest<T>(object o, string endpoint)
    {
        var request = BuildSimpleRequest<T>(endpoint);
        request.Data = o;
        return request;
    }

    public static Request<T> BuildSimpleRequest<T>(string endpoint) => Using("POST", Request<T>.BuildBaseRequest(endpoint));

    static Request<T> Using<T>(string method, Request<T>? request)
    {
        if (request == null)
            throw new InvalidOperationException("The request has no endpoint.");
        request.Method = method;
        return request;
    }
}
