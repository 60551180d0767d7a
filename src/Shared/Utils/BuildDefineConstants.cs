/*
 * Reads Platform.Current anew on each access and stores nothing itself.
 */
namespace Pallmere.Shared.Utils;

public static class BuildDefineConstants
{
    public static PlatformKind TargetPlatform => Platform.Current;
}
