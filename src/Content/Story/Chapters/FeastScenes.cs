using Pallmere.Design;

namespace Pallmere.Content.Story;

/// <summary>
/// The two cinematics at the long table: everyone sits down, and the last picture. It stays evening between them. The camera is above the
/// hens' run, where the player can't build, and looks towards the farmhouse, the mill and the barn.
/// </summary>
internal static class FeastScenes
{
    private const float FadeSeconds = 0.6f;

    /// <summary>
    /// The time before the guests are seated. Guests who have only just arrived begin to walk around first, and would leave the table
    /// again.
    /// </summary>
    private const float GatheringSeconds = 1.5f;

    /// <summary>
    /// The distance from the table to the middle of the picture. It leaves space for the next speaker to the right of the table.
    /// </summary>
    private static readonly Vector3 RoomForTalk = new(3.8f, 0, -2.6f);

    private static readonly EntityId Table = DesignIds.Of("Home/FeastTable");

    /// <summary>
    /// The seats, relative to the middle of the table. The near side is empty, so that all faces and the food are visible.
    /// </summary>
    private static readonly (EntityId Who, Vector3 Place)[] Seats =
    [
        (Guest(Cast.Jory), new(0.95f, 0, -1.95f)), (Guest(Cast.Odile), new(0.95f, 0, -1.3f)),
        (DesignIds.Of("Home/Wilma"), new(0.95f, 0, -0.65f)), (Guest(Cast.Ilo), new(0.95f, 0, 0)), (Guest(Cast.Bea), new(0.95f, 0, 0.65f)),
        (Guest(Cast.Ferris), new(0.95f, 0, 1.3f)), (Guest(Cast.Anton), new(0.95f, 0, 1.95f)), (Guest(Cast.Nesta), new(0, 0, 2.7f)),
        (EntityIdConstants.PlayerCharacter, new(0.2f, 0, -2.65f)), (DesignIds.Of("Home/Dog"), new(-1.5f, 0, -1.2f)),
    ];

    public static Screenplay Gathering(GameSounds sounds)
    {
        var scene = Begin(sounds, new TimelineViewpointAsset
        {
            TargetEntity = Table, Aim = new(0.4f, 1.1f, 0), Eye = new(-8.6f, 4.2f, -3), LastEye = new(-5.8f, 2.5f, -1), Seconds = 7,
        }).Wait(2.5f);
        foreach (var (who, _) in Seats[..^1])
            scene.Do(new TimelineAIAnimationAsset { AgentReference = who, AnimationAction = Key.LevelUp }).Wait(0.25f);
        return End(scene.Wait(3));
    }

    public static Screenplay LastPicture(GameSounds sounds)
    {
        var scene = Begin(sounds, new TimelineViewpointAsset
        {
            TargetEntity = Table, Aim = new(0.6f, 2.3f, 0.2f), Eye = new(-5.8f, 2.2f, -1), LastEye = new(-8.4f, 2.6f, -2), Seconds = 14,
        });
        // Until this cinematic has ended, the stage's own weather is that of the feast.
        var morning = new TimelineWeatherAsset { Weather = Key.Sun, BlendSeconds = 0 };
        return End(scene.Wait(2).Show(nameof(StoryEndView)), [morning, new TimelinePlayMusicAsset(), .. LeaveTable()])
            .Say(Cast.Wilma, "Feast.morning1", "Feast.morning2", "Feast.morning3");
    }

    /// <summary>Begins a scene. The screen is black while everyone takes their place.</summary>
    private static Screenplay Begin(GameSounds sounds, TimelineViewpointAsset view)
    {
        var scene = Fade(new Screenplay(), toBlack: true).Wait(GatheringSeconds).Do(
            new DeselectGameWorldObjectAsset(), new TimelineShowMovieStripesAsset(),
            new TimelinePlayMusicAsset { MusicContainer = sounds.Songs.Evening },
            new TimelineWeatherAsset { Weather = NewKeys.Dusk, BlendSeconds = 0 });
        foreach (var (who, place) in Seats)
        {
            scene.Do(
                new TimelineAIMoveToPositionAsset
                {
                    NPCReference = who, Target = Table, TargetOffset = place, TeleportToTarget = true, SetRotationWithTeleport = true,
                    FaceTargetDirection = Outlook(place),
                },
                new TimelineAIIdleAsset { AgentReference = who });
        }

        return Fade(scene.Do(view), toBlack: false);
    }

    /// <summary>Lets the guests stroll about the yard again, as they do whenever the farm is loaded.</summary>
    private static IEnumerable<TutorialPlayableAsset> LeaveTable() => Seats.Select(static seat => seat.Who)
        .Where(static who => who != EntityIdConstants.PlayerCharacter)
        .Select(static who => new TimelineAIIdleAsset
        {
            AgentReference = who, IdleAtPosition = true, IdleTarget = who, IdleRadius = 4, MinIdleTime = 6, MaxIdleTime = 14,
        });

    /// <summary>Returns the direction in which a guest looks. Everyone faces the viewer, except the dog, who looks at the table.</summary>
    private static Vector3 Outlook(Vector3 place) =>
        place.X < -1 ? new(-place.X, 0, -place.Z * 0.4f) : new(-3 - place.X, 0, -place.Z * 0.6f);

    private static Screenplay End(Screenplay scene, params TutorialPlayableAsset[] last) => Fade(
        Fade(scene, toBlack: true).Do(last).Do(
            new TimelineShowMovieStripesAsset { Show = false },
            new TimelineCameraSwitchAsset { CameraMode = GameCamera.CameraMode.BuildMode },
            new TimelineCameraControlAsset
            {
                TargetEntity = Table, EntityOffset = RoomForTalk, ZoomCamera = true,
                Setting = new() { MoveInstant = true, ZoomInstant = true, CameraDistance = 24 },
            }),
        toBlack: false);

    private static Screenplay Fade(Screenplay scene, bool toBlack) =>
        scene.Do(new TimelineFadeToBlackAsset { Show = toBlack, Duration = FadeSeconds }).Wait(FadeSeconds);

    /// <summary>Returns the entity of a guest. Wilma lives on the farm, so she isn't in the list.</summary>
    private static EntityId Guest(Key villager) =>
        DesignIds.Of($"Home/Guest {Cast.Villagers.Where(static guest => guest != Cast.Wilma).ToList().IndexOf(villager)}");
}
