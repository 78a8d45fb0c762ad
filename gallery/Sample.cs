using System.Reflection;
using System.Text.RegularExpressions;

namespace Gallery;

/// One view with data that stresses it: a public static method in a class of `samples/`.
sealed partial record Sample(string Group, string Name, MethodInfo Method)
{
    public string Title => $"{Group}: {Name}";

    public Node2D Make() => (Node2D)Method.Invoke(null, null)!;

    public static Sample[] All() =>
    [
        .. typeof(Sample).Assembly.GetTypes()
            .Where(type => type.Name.EndsWith("Samples"))
            .OrderBy(type => type.Name)
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
            .Where(method => typeof(Node2D).IsAssignableFrom(method.ReturnType))
            .Select(method => new Sample(Words(method.DeclaringType!.Name[..^"Samples".Length]), Words(method.Name), method)),
    ];

    static string Words(string name) => name[..1] + Capital().Replace(name[1..], " $0").ToLowerInvariant();

    [GeneratedRegex("[A-Z]|[0-9]+")]
    private static partial Regex Capital();
}
