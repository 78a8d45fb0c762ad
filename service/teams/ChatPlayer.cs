using System.Numerics;
using System.Text.Json.Serialization;

namespace Wendlow.Server;

/// Who stands beside a message or a gift. The avatar is "picture;colour".
sealed record ChatPlayer([property: JsonPropertyName("_id")] string Id, string Name, string Avatar, long PurchasedPassExpiresAt)
{
    /// From her document, so that nobody speaks under another's name.
    public static ChatPlayer Of(Documents documents, string player)
    {
        var document = documents.Get(Accounts.Players, player) ?? throw new Refusal(Refused.NotFound, "no such player");
        var profile = document["UserProfileData"] as JsonObject;
        var avatar = $"{Number<int>(profile?["ProfileAvatarIndex"])};{Number<int>(profile?["ProfileColorIndex"])}";
        var name = document["Username"] is JsonValue value && value.TryGetValue(out string? text) ? text : "";
        return new(player, name, avatar, Number<long>(document["PurchasedPassExpiresAt"]));
    }

    /// A player's document holds whatever her game wrote, and that must not stop her mates.
    public static T Number<T>(JsonNode? member) where T : INumber<T> =>
        member is JsonValue value && value.TryGetValue(out double number) ? T.CreateSaturating(number) : T.Zero;
}
