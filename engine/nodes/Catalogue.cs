using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// Objects that live as long as a run of the game, each under a name of its own: screens, items, events, offers.
public sealed class Catalogue
{
    static readonly ConcurrentDictionary<Type, PropertyInfo[]> Wires = [];

    readonly Dictionary<string, object> _named = [];
    readonly Dictionary<string, string> _declaredIn = [];

    /// Returns the object of this property. The first call makes it, registers it and only then configures it, so that two may refer to each other.
    public T Get<T>(Action<T>? configure = null, [CallerMemberName] string name = "", [CallerFilePath] string file = "") where T : class, new()
    {
        if (_named.TryGetValue(name, out var known))
            return _declaredIn.GetValueOrDefault(name) == file && known is T same ? same : throw Twice(name);
        var made = new T();
        _named.Add(name, made);
        _declaredIn.Add(name, file);
        configure?.Invoke(made);
        return made;
    }

    /// For objects that are made from content, whose names come with it.
    public void Add(string name, object thing)
    {
        if (!_named.TryAdd(name, thing))
            throw Twice(name);
    }

    public T? Named<T>(string name) where T : class => _named.GetValueOrDefault(name) as T;

    static InvalidOperationException Twice(string name) => new($"The name \"{name}\" is given twice.");

    public IEnumerable<T> All<T>() => _named.Values.OfType<T>().ToArray();

    /// "HomeScreen.LevelUpScreen" for each property that may not be null, can be set from outside, and has not been.
    public IEnumerable<string> LooseWires() =>
        from entry in _named
        from wire in Wires.GetOrAdd(entry.Value.GetType(), WiresOf)
        where wire.GetValue(entry.Value) == null
        select $"{entry.Key}.{wire.Name}";

    static PropertyInfo[] WiresOf(Type type)
    {
        var nullability = new NullabilityInfoContext();
        return [.. type.GetProperties().Where(it => it.SetMethod is { IsPublic: true, IsStatic: false } && !it.PropertyType.IsValueType
            && it.GetMethod?.IsDefined(typeof(CompilerGeneratedAttribute)) == true && nullability.Create(it).ReadState == NullabilityState.NotNull)];
    }
}
