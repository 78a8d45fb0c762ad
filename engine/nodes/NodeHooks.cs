using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// Which of the hooks that come in every frame a class of nodes has, so that nobody else is called.
sealed record NodeHooks(bool Updates, bool LateUpdates, bool Arranges)
{
    static readonly ConcurrentDictionary<Type, NodeHooks> Known = new();

    public static NodeHooks Of(Type type) => Known.GetOrAdd(type, static type => new(Has(type, "Update"), Has(type, "LateUpdate"), Has(type, "Arranged")));

    public bool Any => Updates || LateUpdates || Arranges;

    static bool Has(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType != typeof(Node);
}
