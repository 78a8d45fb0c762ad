using System.Diagnostics;
using System.Security.Cryptography;

namespace Wendlow.Server;

/// Turns whatever went wrong in a call into one line for the log and a refusal for the caller. Neither holds what was sent.
static class Refusals
{
    public static Refused Explain(Exception error, string call, Action<string> log)
    {
        var (code, reason) = error switch
        {
            Refusal refusal => (refusal.Code, refusal.Message),
            FormatException or CryptographicException or InvalidDataException or JsonException or IOException =>
                (Refused.Unreadable, "it cannot be read"),
            _ when DatabaseErrors.FaultOf(error) is { } fault => ((Refused)fault, $"the storage fails ({fault})"),
            _ => (Refused.Unreadable, $"{error.GetType().Name} in {Place(error)}"),
        };
        log($"Refused {Texts.Clean(call, 60)}: {reason}");
        return code;
    }

    static string Place(Exception error) =>
        new StackTrace(error).GetFrames().Select(frame => frame.GetMethod()).FirstOrDefault(IsOurs) is { } method
            ? $"{method.DeclaringType!.Name}.{method.Name}"
            : "a library";

    static bool IsOurs(System.Reflection.MethodBase? method) => method?.DeclaringType?.Assembly == typeof(Refusals).Assembly;
}
