using System.Collections.Concurrent;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Vistrel;

/// The records of the game that are a T, by name. Stored names come from outside: they only pick from this table.
/// Code is loaded for the modules alone that a converter names in its own attribute.
/// Whoever renames a record loses what players have stored of it.
static class KnownRecords<T> where T : class
{
    public const string Member = "Type";

    static readonly ConcurrentDictionary<Assembly, Dictionary<string, Type>> Tables = new();
    static readonly OwnMembers Contracts = new();

    /// Reads and writes a record's own members. A stored list takes the place of the one that the constructor made.
    public static JsonSerializer Serializer => new() { ContractResolver = Contracts, ObjectCreationHandling = ObjectCreationHandling.Replace };

    public static string NameIn(JObject stored) => stored[Member]?.ToString() ?? "";

    public static JProperty Label(object record) => new(Member, ShortName(record.GetType().FullName!));

    /// Older documents name the namespace and the module too. They do not count: records may move between builds.
    public static Type? Find(string storedName, object[] additionalAssemblies)
    {
        var name = ShortName(storedName.Split(',')[0].Trim());
        return AppDomain.CurrentDomain.GetAssemblies()
            .Concat(additionalAssemblies.Select(module => Assembly.Load(module.ToString()!)))
            .Select(module => Tables.GetOrAdd(module, TableOf).GetValueOrDefault(name))
            .FirstOrDefault(record => record != null);
    }

    static string ShortName(string name) => name[(name.LastIndexOf('.') + 1)..];

    static Dictionary<string, Type> TableOf(Assembly module)
    {
        var home = typeof(T).Assembly;
        if (module != home && module.GetReferencedAssemblies().All(used => used.Name != home.GetName().Name))
            return [];
        return module.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T))).ToDictionary(type => ShortName(type.FullName!));
    }

    /// A converter that is named on the interface would be asked again for the record itself, without end.
    sealed class OwnMembers : DefaultContractResolver
    {
        protected override JsonConverter? ResolveContractConverter(Type objectType) =>
            base.ResolveContractConverter(objectType) is var converter && converter is MultitypeConverter<T> && !objectType.IsAbstract ? null : converter;
    }
}
