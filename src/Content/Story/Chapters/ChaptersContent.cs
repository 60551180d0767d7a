using Pallmere.Design;

namespace Pallmere.Content.Story;

/// <summary>The moments at which the story takes the camera: each borrowed piece as it is found, and the feast.</summary>
internal static class ChaptersContent
{
    public static void AddTo(ContentBuilder content)
    {
        var sounds = content.Sounds;
        content.Objects.Add(NewKeys.FeastTable, FeastModels.LongTable);
        content.AddCinematic(NewKeys.FeastScene, () => FeastScenes.Gathering(sounds));
        content.AddCinematic(NewKeys.LastScene, () => FeastScenes.LastPicture(sounds));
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
}
