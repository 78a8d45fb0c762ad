namespace Olvix;

/// An account elsewhere that is known from the start, and the members of the document that hold its id and its name.
/// This game sends none: its players sign in later, by `UserDataManager.ConnectToAccount`.
public sealed record UserStartupSocialInfo(string SocialIdField, string SocialUsernameField, string SocialId, string SocialUsername)
{
    public static UserStartupSocialInfo Build(string socialIdField, string socialUsernameField, string socialId, string socialUsername) =>
        new(socialIdField, socialUsernameField, socialId, socialUsername);
}
