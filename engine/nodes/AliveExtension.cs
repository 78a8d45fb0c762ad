using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// Tells whether something that may be a node is still there; C#'s own null operators do not see a destroyed one.
public static class AliveExtension
{
    public static bool IsAlive([NotNullWhen(true)] this object? thing) => thing is Node node ? node.Alive : thing != null;
}
