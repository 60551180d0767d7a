/*
 * Writes one screenplay, whose clips follow each other in the order of the chain in Write. The
 * letter, the avatar and the name are skipped once the goals of the first quest are met, because
 * an interrupted cinematic plays again from its start. The event that ends the intro comes last,
 * after the welcome dialog has been closed.
 */
using Pallmere.Design;

namespace Pallmere.Content.Story;

/// <summary>The cinematic at the beginning of the game: the letter, the choice of the avatar and its name, and Wilma's welcome.</summary>
internal static class Arrival
{
    private static readonly EntityId Wilma = DesignIds.Of("Home/Wilma");
    private static readonly EntityId Clerk = EntityIdConstants.PlayerCharacter;

    /// <summary>The vector from the player's character to the hen house, which is visible behind the two large figures.</summary>
    private static readonly Vector3 BackdropOfTalk = new(-7, 0, 6);

    private static readonly IntroDialogView.UiData Welcome = new(Cast.Wilma,
    [
        new(IsPlayer: false, "Intro.welcome1", (int)HumanActivity.Wave),
        new(IsPlayer: true, "Intro.welcome2", (int)HumanActivity.Talk),
        new(IsPlayer: false, "Intro.welcome3", (int)HumanActivity.Talk),
        new(IsPlayer: false, "Intro.welcome4", (int)HumanActivity.Cheer),
    ]);

    /// <summary>
    /// Also met while the quest still waits to be completed, so a player who has already signed
    /// isn't asked for a name again.
    /// </summary>
    private static BaseCompleteCondition HasSigned => Lessons.GoalsMet("Ledger");

    /// <summary>
    /// The first camera clip jumps to distance 42, which gives the second a start for its zoom to
    /// 17. The wait of 2.5 seconds also covers the fade of 2 seconds.
    /// </summary>
    public static Screenplay Write() => new Screenplay()
        .Do(new TimelineShowMovieStripesAsset())
        .Do(new TimelineFadeToBlackAsset { Show = false, Duration = 2 })
        .Do(Camera(distance: 42, isInstant: true))
        .Do(Camera(distance: 17, isInstant: false))
        .Wait(2.5f)
        .Show(nameof(IntroLetterView), unless: HasSigned)
        .Show(nameof(TutorialGenderSelectionView), unless: HasSigned)
        .InsistOn(nameof(CharacterNameView), HasSigned)
        .Do(new TimelineAIMoveToPositionAsset
        {
            NPCReference = Wilma,
            Target = DesignIds.Of("Home/Welcome"),
            FacePlayerAfterReachedPosition = true,
        })
        .Do(new TimelineAiFacesTargetAsset { NPCReference = Clerk, TargetReference = Wilma, KeepFacingTarget = false, RotationSpeed = 240 })
        .Wait(2.5f)
        .Do(LookAtClerk(BackdropOfTalk))
        .Wait(0.6f)
        .Show(nameof(IntroDialogView), Welcome)
        .Do(LookAtClerk(Vector3.Zero))
        .Do(Camera(distance: 28, isInstant: false))
        .Do(new TimelineShowMovieStripesAsset { Show = false })
        .Do(new PublishIntroSceneFinishedEventAsset());

    /// <summary>
    /// Leaves the zoom alone. An offset of zero centres the player's character again after the
    /// talk.
    /// </summary>
    private static TimelineCameraControlAsset LookAtClerk(Vector3 offset) => new() { TargetEntity = Clerk, EntityOffset = offset };

    private static TimelineCameraControlAsset Camera(float distance, bool isInstant) => new()
    {
        MoveCamera = false, ZoomCamera = true, Setting = new() { CameraDistance = distance, ZoomInstant = isInstant, CameraZoomSpeed = 8 },
    };
}
