using Pallmere.Design;

namespace Pallmere.Content.Story;

/// <summary>Adds the cinematics of the story: one for each borrowed piece that is found, and those of the feast.</summary>
internal static class ChaptersContent
{
    public static void AddTo(ContentBuilder content)
    {
        var sounds = content.Sounds;
        content.Services.StoryProgress = new StoryProgress
        {
            Gathering = DesignIds.Of("Home/Guests"), QuestsAtTable = [DesignIds.Of("Home/Table"), DesignIds.Of("Home/Feast")],
            Table = FeastScenes.Table, Seats = FeastScenes.Seats,
            LastFilm = NewKeys.LastScene, Weather = NewKeys.Dusk, Song = sounds.Songs.Evening,
        };
        content.Objects.Add(NewKeys.FeastTable, FeastModels.LongTable);
        // In earlier versions the film came before the food. A save in which it is still waiting shows it when the food is there.
        content.AddCinematic(
            NewKeys.FeastScene, () => content.Services.StoryProgress.IsFeast ? FeastScenes.Gathering(sounds) : new Screenplay());
        content.AddCinematic(NewKeys.LastScene, () => FeastScenes.LastPicture(
            sounds, wasSeen: content.Services.ZoneInfoService.Player.NpcDialog.WasShown(NewKeys.LastScene)));
        foreach (var (scene, found, quest) in new[]
        {
            (NewKeys.SailsFound, "HazelGap/Site", "HazelGap/Nursery"), (NewKeys.WheelFound, "Chalkstep/Site", "Chalkstep/Garden"),
            (NewKeys.DoorFound, "ReedlightFen/Site", "ReedlightFen/Sluice"),
            (NewKeys.BellTowerFound, "BellwetherTop/Tower", "BellwetherTop/Bell"),
            (NewKeys.GreatSailFound, "BellwetherTop/Site", "BellwetherTop/Tent"),
        })
        {
            // A player who has handed in the quest with an earlier version has already been there, so nothing is shown.
            content.AddCinematic(scene, () => content.Services.ZoneInfoService.Player.QuestsInfo.IsQuestCompleted(DesignIds.Of(quest))
                ? new Screenplay()
                : LookAt(found, distance: 22).Wait(4).Do(
                    new TimelineShowMovieStripesAsset { Show = false },
                    new TimelineCameraRestoreUserZoomAsset { WaitsForMainHud = true }));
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
