namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>Declares a cinematic that takes over the screen. Its screenplay is part of the Content project.</summary>
    public static void CutScene(Key key, EntityId stage, bool isSkippable = true) =>
        DeclareCinematic(key, new() { StageFilter = stage, UnSkippable = !isSkippable });

    /// <summary>Declares a cinematic that plays during the normal game.</summary>
    public static void Lesson(Key key, EntityId stage) => DeclareCinematic(key, new() { StageFilter = stage, InGameCinematic = true });

    private static void DeclareCinematic(Key key, ZoneCinematicConfig config) =>
        Declare(key, ZoneArchetype.CinematicType).In(Group.Cinematic).With(config);
}
