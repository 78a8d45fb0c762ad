using System.Reflection;
using System.Text.RegularExpressions;
using Wendlow;
using Wendlow.Content;

namespace Gallery;

/// One view with data that stresses it: a public static method in a class of `samples/`. A method that takes a city makes one for each city.
sealed partial record Sample(string Group, string Name, MethodInfo Method, params object[] Arguments)
{
    public string Language { get; init; } = GameContent.English;

    public string Title => $"{Group}: {Name}";

    public Node2D Make()
    {
        GameContent.Shipped.UseTextsAndSettings();
        // A sample that begins a journey reads the choice again.
        Languages.Remember(Language);
        Languages.UseChosen(GameContent.Shipped);
        return (Node2D)Method.Invoke(null, Arguments)!;
    }

    public static Sample[] All() =>
    [
        .. typeof(Sample).Assembly.GetTypes()
            .Where(type => type.Name.EndsWith("Samples"))
            .OrderBy(type => type.Name)
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
            .Where(method => typeof(Node2D).IsAssignableFrom(method.ReturnType))
            .SelectMany(Of),
    ];

    static IEnumerable<Sample> Of(MethodInfo method)
    {
        var group = Words(method.DeclaringType!.Name[..^"Samples".Length]);
        var name = Words(method.Name);
        return method.GetParameters() is [] ? [new(group, name, method)]
            : GameContent.Shipped.Cities.Select(city => new Sample(group, $"{name} of {city.Name}", method, city));
    }

    static string Words(string name) => name[..1] + Capital().Replace(name[1..], " $0").ToLowerInvariant();

    [GeneratedRegex("[A-Z]|[0-9]+")]
    private static partial Regex Capital();
}
