using Pallmere.Design;

namespace Pallmere.Content.Story;

/// <summary>
/// The two cinematics at the long table: everyone sits down, and the last picture. It stays evening between them. The camera is above the
/// hens' run, where the player can't build, and looks towards the farmhouse, the mill and the barn.
/// </summary>
internal static class FeastScenes
{
    private const float FadeSeconds = 0.6f;

    /// <summary>The seconds in which it gets dark after the last picture.</summary>
    private const float NightfallSeconds = 3;

    /// <summary>
    /// The time before the guests are seated. Guests who have only just arrived begin to walk around first, and would leave the table
    /// again.
    /// </summary>
    private const float GatheringSeconds = 1.5f;

    /// <summary>
    /// The distance from the table to the middle of the picture. It leaves space for the next speaker to the right of the table.
    /// </summary>
    private static readonly Vector3 RoomForTalk = new(3.8f, 0, -2.6f);

    public static readonly EntityId Table = DesignIds.Of("Home/FeastTable");

    private static readonly EntityId Wilma = DesignIds.Of("Home/Wilma");
    private static readonly EntityId Clerk = EntityIdConstants.PlayerCharacter;
    private static readonly EntityId Dog = DesignIds.Of("Home/Dog");

    /// <summary>The seats. The near side is empty, so that all faces and the food are visible.</summary>
    public static readonly FeastSeat[] Seats =
    [
        Seat(Guest(Cast.Jory), new(0.95f, 0, -1.95f)), Seat(Guest(Cast.Odile), new(0.95f, 0, -1.3f)),
        Seat(Wilma, new(0.95f, 0, -0.65f)), Seat(Guest(Cast.Ilo), new(0.95f, 0, 0)), Seat(Guest(Cast.Bea), new(0.95f, 0, 0.65f)),
        Seat(Guest(Cast.Ferris), new(0.95f, 0, 1.3f)), Seat(Guest(Cast.Anton), new(0.95f, 0, 1.95f)),
        Seat(Guest(Cast.Nesta), new(0, 0, 2.7f)), Seat(Clerk, new(0.2f, 0, -2.65f)), Seat(Dog, new(-1.5f, 0, -1.2f)),
    ];

    /// <summary>
    /// The places on the morning after, relative to the middle of the table. Wilma and the player are alone there, and the others at work.
    /// </summary>
    private static readonly (EntityId Who, Vector3 Place)[] PlacesInMorning =
    [
        (Guest(Cast.Jory), new(-4.5f, 0, -3.5f)), (Guest(Cast.Odile), new(6.5f, 0, -5)), (Guest(Cast.Ilo), new(3.5f, 0, 4.5f)),
        (Guest(Cast.Bea), new(10, 0, -4.6f)), (Guest(Cast.Anton), new(10.5f, 0, -2)),
        (Guest(Cast.Nesta), new(7, 0, 2)), (Dog, new(-1.8f, 0, 1)),
    ];

    public static Screenplay Gathering(GameSounds sounds)
    {
        // The guests arrive with the food, so the screen is black at once. Otherwise they would be seen to appear on the lane.
        var scene = Begin(sounds, secondsToBlack: 0, new TimelineViewpointAsset
        {
            TargetEntity = Table, Aim = new(0.4f, 1.1f, 0), Eye = new(-8.6f, 4.2f, -3), LastEye = new(-5.8f, 2.5f, -1), Seconds = 7,
        }).Wait(2.5f);
        foreach (var (who, _, _) in Seats[..^1])
            scene.Do(new TimelineAIAnimationAsset { AgentReference = who, AnimationAction = Key.LevelUp }).Wait(0.25f);
        return ShowFarm(Fade(scene.Wait(3), toBlack: true), FadeSeconds, RoomForTalk, distance: 24);
    }

    /// <summary>The last picture, the night and the morning after. Whoever has already seen the picture wakes up in the morning.</summary>
    public static Screenplay LastPicture(GameSounds sounds, bool wasSeen) =>
        Morning(wasSeen ? Fade(new Screenplay(), toBlack: true, seconds: 0).Wait(GatheringSeconds) : Evening(sounds))
            .Say(Cast.Wilma, "Feast.morning1", "Feast.morning2", "Feast.morning3")
            .Do(Stroll(Wilma), new TimelineCameraRestoreUserZoomAsset());

    private static Screenplay Evening(GameSounds sounds)
    {
        var scene = Begin(sounds, FadeSeconds, new TimelineViewpointAsset
        {
            TargetEntity = Table, Aim = new(0.6f, 2.3f, 0.2f), Eye = new(-5.8f, 2.2f, -1), LastEye = new(-8.4f, 2.6f, -2), Seconds = 14,
        }).Wait(2).Do(new TimelineMarkAsShownAsset { What = NewKeys.LastScene }).Show(nameof(StoryEndView)).Do(
            new TimelinePlayMusicAsset { MusicContainer = sounds.Beds.Crickets },
            new TimelineWeatherAsset { Weather = NewKeys.Night, BlendSeconds = NightfallSeconds });
        return Fade(scene.Wait(NightfallSeconds), toBlack: true, seconds: 2).Wait(2);
    }

    private static Screenplay Morning(Screenplay scene)
    {
        // Until this cinematic has ended, the stage's own weather is that of the feast.
        scene.Do(new TimelineWeatherAsset { Weather = NewKeys.SpringMorning, BlendSeconds = 0 }, new TimelinePlayMusicAsset());
        foreach (var (who, place) in PlacesInMorning)
            scene.Do(Stand(who, place, -place), Stroll(who));
        // The ferryman is back on his ferry.
        scene.Do(new TimelineAIMoveToPositionAsset { NPCReference = Guest(Cast.Ferris), ReturnToParkPosition = true });
        scene.Do(Stand(Wilma, new(-0.4f, 0, -2.9f), outlook: new(-0.2f, 0, -1)), new TimelineAIIdleAsset { AgentReference = Wilma });
        scene.Do(Stand(Clerk, new(0.9f, 0, -3.8f), outlook: new(-1, 0, -0.6f)), new TimelineAIIdleAsset { AgentReference = Clerk });
        return ShowFarm(scene, seconds: 2, middle: new(-0.6f, 0, -4.6f), distance: 17).Do(new TimelineWeatherAsset { Weather = Key.Sun });
    }

    /// <summary>Begins a scene. The screen is black while everyone takes their place.</summary>
    private static Screenplay Begin(GameSounds sounds, float secondsToBlack, TimelineViewpointAsset view)
    {
        var scene = Fade(new Screenplay(), toBlack: true, secondsToBlack).Wait(GatheringSeconds).Do(
            new DeselectGameWorldObjectAsset(), new TimelineShowMovieStripesAsset(),
            new TimelinePlayMusicAsset { MusicContainer = sounds.Songs.Evening },
            new TimelineWeatherAsset { Weather = NewKeys.Dusk, BlendSeconds = 0 });
        foreach (var (who, place, outlook) in Seats)
            scene.Do(Stand(who, place, outlook), new TimelineAIIdleAsset { AgentReference = who });
        return Fade(scene.Do(view), toBlack: false);
    }

    /// <summary>Everyone faces the viewer, except the dog, who looks at the table.</summary>
    private static FeastSeat Seat(EntityId who, Vector3 place) =>
        new(who, place, place.X < -1 ? new(-place.X, 0, -place.Z * 0.4f) : new(-3 - place.X, 0, -place.Z * 0.6f));

    private static TimelineAIMoveToPositionAsset Stand(EntityId who, Vector3 place, Vector3 outlook) => new()
    {
        NPCReference = who, Target = Table, TargetOffset = place, TeleportToTarget = true, SetRotationWithTeleport = true,
        FaceTargetDirection = outlook,
    };

    /// <summary>Lets a guest stroll about the yard, as all of them do whenever the farm is loaded.</summary>
    private static TimelineAIIdleAsset Stroll(EntityId who) => new()
    {
        AgentReference = who, IdleAtPosition = true, IdleTarget = who, IdleRadius = 4, MinIdleTime = 6, MaxIdleTime = 14,
    };

    /// <summary>Ends the film. The screen is black until the camera shows the farm as usual.</summary>
    private static Screenplay ShowFarm(Screenplay scene, float seconds, Vector3 middle, float distance) => Fade(
        scene.Do(
            new TimelineShowMovieStripesAsset { Show = false },
            new TimelineCameraSwitchAsset { CameraMode = GameCamera.CameraMode.BuildMode },
            new TimelineCameraControlAsset
            {
                TargetEntity = Table, EntityOffset = middle, ZoomCamera = true,
                Setting = new() { MoveInstant = true, ZoomInstant = true, CameraDistance = distance },
            }),
        toBlack: false, seconds);

    private static Screenplay Fade(Screenplay scene, bool toBlack, float seconds = FadeSeconds) =>
        scene.Do(new TimelineFadeToBlackAsset { Show = toBlack, Duration = seconds }).Wait(seconds);

    /// <summary>Returns the entity of a guest. Wilma lives on the farm, so she isn't in the list.</summary>
    private static EntityId Guest(Key villager) =>
        DesignIds.Of($"Home/Guest {Cast.Villagers.Where(static guest => guest != Cast.Wilma).ToList().IndexOf(villager)}");
}
