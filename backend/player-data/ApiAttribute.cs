using System.Collections.Concurrent;
using System.Reflection;

namespace Olvix;

/// Names the endpoint to which the records of a type, and of the types derived from it, belong.
[AttributeUsage(AttributeTargets.Class)]
public sealed class ApiAttribute(string endpoint) : Attribute
{
    // Asked whenever the player's id is read.
    static readonly ConcurrentDictionary<Type, string?> Endpoints = [];

    public string Endpoint => endpoint;

    public static ApiAttribute? GetAttributeFromRequestType(Type type) => type.GetCustomAttribute<ApiAttribute>(inherit: true);

    internal static string? EndpointOf(Type? type) =>
        type == null ? null : Endpoints.GetOrAdd(type, static it => GetAttributeFromRequestType(it)?.Endpoint);
}
