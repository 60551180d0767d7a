namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>A cinematic that takes the screen. Its screenplay is in the content.</summary>
    public static void CutScene(Key key, EntityId stage, bool isSkippable = true) =>
        DeclareCinematic(key, new() { StageFilter = stage, UnSkippable = !isSkippable });

    /// <summary>A cinematic that plays in front of the running game.</summary>
    public static void Lesson(Key key, EntityId stage) => DeclareCinematic(key, new() { StageFilter = stage, InGameCinematic = true });

    private static void DeclareCinematic(Key key, ZoneCinematicConfig config) =>
        Declare(key, ZoneArchetype.CinematicType).In(Group.Cinematic).With(config);
}
