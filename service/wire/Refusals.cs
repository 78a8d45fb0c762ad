using System.Diagnostics;
using System.Security.Cryptography;

namespace Wendlow.Server;

/// Turns whatever went wrong in a call into one line for the log and a refusal for the caller. Neither holds what was sent.
static class Refusals
{
    public static Refused Explain(Exception error, string call, ServiceLog log)
    {
        var (code, reason, write) = error switch
        {
            Refusal refusal => (refusal.Code, refusal.Message, log.Info),
            _ when DatabaseErrors.FaultOf(error) is { } fault => ((Refused)fault, $"the storage fails ({fault})", log.Error),
            JsonException { Path: { } path } => (Refused.Unreadable, $"{Texts.Clean(path, 60)} is of the wrong kind", log.Info),
            // This is what the parser throws when only half of a letter has come, as of a pictograph that was cut in two.
            InvalidOperationException { Source: "System.Text.Json" or "System.Text.Json.Rethrowable" } => (Refused.Unreadable, "it cannot be read", log.Info),
            FormatException or CryptographicException or InvalidDataException or JsonException or IOException =>
                (Refused.Unreadable, "it cannot be read", log.Info),
            _ => (Refused.Unreadable, $"{error.GetType().Name} in {Place(error)}", log.Error),
        };
        write($"Refused {Texts.Clean(call, 60)}: {reason}");
        return code;
    }

    static string Place(Exception error) =>
        new StackTrace(error).GetFrames().Select(frame => frame.GetMethod()).FirstOrDefault(IsOurs) is { } method
            ? $"{method.DeclaringType!.Name}.{method.Name}"
            : "a library";

    static bool IsOurs(System.Reflection.MethodBase? method) => method?.DeclaringType?.Assembly == typeof(Refusals).Assembly;
}
