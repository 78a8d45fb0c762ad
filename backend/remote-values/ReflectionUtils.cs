using System.Reflection;

namespace Olvix;

/// Finds the classes of the program by what they are. "Executing" in a name means all that is loaded, "current" this library alone, which is faster.
public static class ReflectionUtils
{
    public static Type[] GetTypes(IEnumerable<Assembly>? assemblies) => [.. assemblies?.SelectMany(TypesOf) ?? []];

    public static Type[] GetTypes(AppDomain domain) => GetTypes(domain.GetAssemblies());

    public static Type[] GetTypesOfExecutingAssembly() => GetTypes(AppDomain.CurrentDomain);

    public static Type[] GetTypesOfCurrentDomain() => GetTypes([typeof(ReflectionUtils).Assembly]);

    public static Type[] GetDerivedTypesOfType(Type type, AppDomain? domain = null) =>
        [.. GetTypes(Knowing(type, domain ?? AppDomain.CurrentDomain)).Where(it => it.IsSubclassOf(type))];

    public static Type[] GetDerivedTypesOfType<T>(AppDomain? domain = null) => GetDerivedTypesOfType(typeof(T), domain);

    /// Makes one of each class that is a T, at most `limit` unless that is -1. With the flag all that is loaded is searched, without it only this library.
    public static T[] GetInstancesOfInterfaceType<T>(int limit, bool onlyInExecutingAssembly) =>
    [
        .. (onlyInExecutingAssembly ? GetTypes(Knowing(typeof(T), AppDomain.CurrentDomain)) : GetTypesOfCurrentDomain())
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
            .Take(limit > 0 ? limit : int.MaxValue)
            .Select(type => (T)Activator.CreateInstance(type, BindingFlags.Public | BindingFlags.Instance | BindingFlags.DoNotWrapExceptions, null, [], null)!),
    ];

    public static T[] GetInstancesOfInterfaceType<T>(bool onlyInExecutingAssembly) => GetInstancesOfInterfaceType<T>(-1, onlyInExecutingAssembly);

    public static T? GetFirstInstanceOfInterfaceType<T>(bool onlyInExecutingAssembly) =>
        GetInstancesOfInterfaceType<T>(1, onlyInExecutingAssembly).FirstOrDefault();

    /// The libraries that are built on the type's own. Loading the types of all others would cost the start a good part of a second.
    static IEnumerable<Assembly> Knowing(Type type, AppDomain domain)
    {
        var all = domain.GetAssemblies();
        var uses = all.ToDictionary(it => it, it => it.GetReferencedAssemblies().Select(used => used.Name).ToArray());
        List<Assembly> knowing = [type.Assembly];
        for (var i = 0; i < knowing.Count; i++)
        {
            var name = knowing[i].GetName().Name;
            knowing.AddRange([.. all.Except(knowing).Where(it => uses[it].Contains(name))]);
        }
        return all.Intersect(knowing);
    }

    static IEnumerable<Type> TypesOf(Assembly assembly)
    {
        try
        {
            return assembly.GetTypes();
        }
        catch (ReflectionTypeLoadException e)
        {
            return e.Types.OfType<Type>();
        }
    }
}
