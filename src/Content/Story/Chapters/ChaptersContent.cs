using Pallmere.Design;

namespace Pallmere.Content.Story;

/// <summary>The moments at which the story takes the camera: each borrowed piece as it is found, and the feast.</summary>
internal static class ChaptersContent
{
    public static void AddTo(ContentBuilder content)
    {
        var sounds = content.Sounds;
        content.Objects.Add(NewKeys.FeastTable, FeastModels.LongTable);
        content.AddCinematic(NewKeys.FeastScene, () => Feast(sounds));
        foreach (var (scene, stage) in new[]
        {
            (NewKeys.SailsFound, "HazelGap"), (NewKeys.WheelFound, "Chalkstep"), (NewKeys.DoorFound, "ReedlightFen"),
            (NewKeys.GreatSailFound, "BellwetherTop"),
        })
        {
            content.AddCinematic(
                scene, () => LookAt($"{stage}/Site", distance: 22).Wait(4).Do(new TimelineShowMovieStripesAsset { Show = false }));
        }
    }

    private static Screenplay LookAt(string subject, float distance) => new Screenplay().Do(
        new TimelineShowMovieStripesAsset(),
        new TimelineCameraControlAsset
        {
            TargetEntity = DesignIds.Of(subject),
            EntityOffset = new Vector3(1.5f, 0, 0),
            ZoomCamera = true,
            Setting = new() { CameraDistance = distance, CameraZoomSpeed = 7, CameraMoveSpeed = 14 },
        });

    private static Screenplay Feast(GameSounds sounds)
    {
        var scene = LookAt("Home/FeastTable", distance: 17)
            .Do(new TimelinePlayMusicAsset { MusicContainer = sounds.Songs.Evening })
            .Wait(3);
        for (var seat = 0; seat < Cast.Villagers.Count - 1; seat++)
            scene.Do(new TimelineAIAnimationAsset { AgentReference = DesignIds.Of($"Home/Guest {seat}"), AnimationAction = ZoneTypeNames.Key.LevelUp }).Wait(0.2f);
        return scene.Wait(3).Do(new TimelineShowMovieStripesAsset { Show = false });
    }
}
