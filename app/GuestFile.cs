using System.Text.Json;
using Wendlow.Content;

namespace Wendlow;

/// The file with which a guest gets into somebody else's world.
static class GuestFile
{
    /// None for a file that is missing or holds something else.
    public static Connection? Read(string file)
    {
        try
        {
            var bytes = FileErrors.Patiently(() => File.ReadAllBytes(file));
            var connection = JsonSerializer.Deserialize<Connection>(bytes, new JsonSerializerOptions { RespectNullableAnnotations = true });
            return Uri.TryCreate(connection?.Address, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" ? connection : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or JsonException)
        {
            return null;
        }
    }

    /// Her preferences name her player in that world, so they must not take the place of those at home.
    public static string FolderOf(Connection connection) => Path.Combine("Wendlow", "visits", Digest.Sha256(connection.ApplicationKey)[..12]);
}
