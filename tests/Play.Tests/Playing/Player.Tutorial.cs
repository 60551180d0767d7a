/*
 * Lets a script get through the tutorial by reacting to what is on the window, one action for each
 * call of FollowTutorial, so a script repeats that call until it has come far enough. An open
 * screen is answered first, and only without one are the hand, the highlight and the marker
 * followed. Separate helpers hold the listed cinematics back, play a single screenplay to its end
 * and report what an element covers. The steps are iterators that do nothing until the script runs
 * them.
 */
using Pallmere.Content.Story;
using Pallmere.Design;

namespace Pallmere.Play.Tests;

/// <summary>This part plays like a beginner, who only does what the tutorial shows.</summary>
public sealed partial class Player
{
    /// <summary>
    /// FindNext reports a pending cinematic as not pending if its type is in this list.
    /// </summary>
    private static readonly Key[] TutorialCinematics =
    [
        NewKeys.ArrivalScene, NewKeys.LedgerLesson, NewKeys.HarvestLesson, NewKeys.SowLesson, NewKeys.BushesLesson, NewKeys.FeedMillLesson,
        NewKeys.HensLesson, NewKeys.OrderLesson, NewKeys.WorkbenchLesson, NewKeys.WindmillLesson,
    ];

    /// <summary>The text of the hint, which is empty if there is none.</summary>
    public string Hint => IsOpen<TutorialHintView>() ? Screen<TutorialHintView>().Message.Text : "";

    /// <summary>Returns the texts and buttons of other screens, and the targets of the hand, whose middle this element covers.</summary>
    public List<string> CoveredBy(Rectangle element)
    {
        var own = element.SceneObject.GetInParents<UiPresenter>()!;
        // The size is in canvas units, but PlaceOf gives window pixels. At a scale factor of 2, an
        // element of 100 by 40 covers 200 by 80 pixels around its place.
        var size = element.Size * own.Canvas.ScaleFactor;
        var place = new Rect(PlaceOf(element.SceneObject) - size / 2, size);
        return
        [
            .. from screen in Services.UiServiceWrapper.GetOpenScreens()
               where screen != own && screen is not (PointingHandView or TextUserFeedbackView)
               from part in screen.SceneObject.GetAllInChildren<Component>()
               where (part is Button || part is Label { Text: not "" }) && part.SceneObject.GetInParents<CanvasGroup>() is not { Alpha: 0 }
               where ((Rectangle)part.Transform).Size.X < screen.Canvas.Rectangle.Size.X && place.Contains(PlaceOf(part.SceneObject))
               select part.SceneObject.ScenePath,
            .. OpenScreens<PointingHandView>().SelectMany(static hand => hand.Targets).Where(place.Contains)
                .Select(static target => $"{target}"),
        ];
    }

    /// <summary>
    /// CanAct accepts this in place of the open controls, so the wait for the game to start can
    /// also end during a cinematic.
    /// </summary>
    private bool IsInTutorial => _setup.PlaysTutorial && IsOpen<CinematicSkipButtonView>();

    /// <summary>Does one thing that a screen, the hand or a marker asks for, or waits a moment if there is none.</summary>
    public IEnumerator FollowTutorial()
    {
        // If both return null, the script just runs one frame here.
        yield return AnswerScreen() ?? FollowPointer();
        yield return Wait(0.3f);
    }

    /// <summary>Returns the steps that answer the open screen, or null if no screen is waiting.</summary>
    public IEnumerator? AnswerScreen() =>
        IsOpen<IntroLetterView>() ? ReadLetter()
        : IsOpen<TutorialGenderSelectionView>() ? ChooseAvatar()
        : IsOpen<CharacterNameView>() ? Sign("Marlowe")
        : IsOpen<IntroDialogView>() || IsOpen<NpcDialogView>() ? Click(Window.Size * new Vector2(0.2f, 0.5f))
        : IsOpen<DialogScreenView>() ? ReadDialog()
        : OpenScreens<UiPresenter>().FirstOrDefault(static screen => screen is RewardScreenView or LevelUpScreenView) is { } prize
            ? Accept(prize)
        : null;

    public IEnumerator Sign(string name)
    {
        // This returns at once when AnswerScreen has found the view, but a script may also call
        // Sign before it opens.
        yield return UntilOpen<CharacterNameView>();
        yield return Wait(0.4f);
        Robot.Type(name);
        yield return Wait(0.2f);
        Robot.Hit(KeyCode.Enter);
        yield return UntilClosed<CharacterNameView>();
    }

    /// <summary>
    /// Takes the last button that nothing obstructs. If there is none yet, the short wait lets the
    /// next call of FollowTutorial try again.
    /// </summary>
    private IEnumerator Accept(UiPresenter prize) =>
        prize.SceneObject.GetAllInChildren<Button>().LastOrDefault(button => Obstacle(button) == null) is { } button
            ? Click(button)
            : Wait(0.1f);

    private IEnumerator ReadLetter()
    {
        Robot.Wheel(Window.Size.X / 2, Window.Size.Y / 2, -20);
        yield return Wait(1);
        yield return Click<IntroLetterView>(nameof(IntroLetterView.SkipButton));
    }

    private IEnumerator ChooseAvatar()
    {
        yield return Click<TutorialGenderSelectionView>(nameof(TutorialGenderSelectionView.LeftButton));
        yield return Click<TutorialGenderSelectionView>(nameof(TutorialGenderSelectionView.LeftConfirm));
    }

    /// <summary>
    /// The pixels are worked out during the call and not when the click runs, so the result should
    /// be run at once. The drag hand goes before the highlight, and the highlight before the
    /// markers.
    /// </summary>
    private IEnumerator? FollowPointer()
    {
        if (OpenScreens<MergeTwoTutorialDragIndicatorView>().FirstOrDefault() is { StartPoint: { } from, EndPoint: { } to } hand)
            return Drag(PixelOf(from, hand.Canvas), PixelOf(to, hand.Canvas));
        if (OpenScreens<TutorialHighlightView>().FirstOrDefault() is { HandTransform.SceneObject: { IsActive: true } finger })
            return Click(PlaceOf(finger));
        // While the camera moves to a target, a pixel found now would soon show another place.
        var isMarked = Hint != "" && IsOpen<GameWorldGuidancePointerView>() && !GameCamera.IsCurrentlyMovingToTarget();
        if (!isMarked || Markers.Count == 0)
            return null;
        var subject = ObjectOf(Markers.Keys.First());
        // Without a clickable pixel, the click goes to where the object's position appears in the
        // window.
        return Click(FindPixelOf(subject) ?? PlaceOf(subject.Transform.Position));

        static Vector2 PixelOf(Vector2 point, UiCanvas canvas) =>
            ScreenSpaceUtil.VirtualSpaceToDeviceSpace(ScreenSpaceUtil.VirtualCameraToVirtualSpace(point, canvas), canvas);
    }

    private void HoldBackTutorial()
    {
        var service = Services.CinematicService;
        var info = Services.ZoneInfoService;
        // The cinematic service gets a substitute at each level, down to the one method that
        // FindNext answers. FindNext itself asks the real info.
        service.InfoService =
            Bent.Of<IInfoService>(info, (nameof(info.Player), _ => Bent.Of(info.Player, (nameof(info.Player.Cinematic), _ =>
            Bent.Of(info.Player.Cinematic, (nameof(IZoneCinematicInfo.TryGetNextPendingCinematic), FindNext))))));

        object FindNext(object?[] call)
        {
            var isPending = info.Player.Cinematic.TryGetNextPendingCinematic(out var next, (EntityId)call[1]!);
            // The first argument is the out parameter, so it is filled even when the result is
            // false.
            call[0] = next;
            return isPending && !TutorialCinematics.Contains(next.ZoneType);
        }
    }

    /// <summary>Plays the screenplay to its end, in the same way as the cinematic service.</summary>
    public IEnumerator PlayScreenplay(Screenplay screenplay, string name = "the screenplay")
    {
        var timeline = screenplay.Build(name).Get<TutorialTimeline>()!;
        var isFinished = false;
        // The subscription comes before Play, so that even an early end is noticed. The event
        // isn't compared with this timeline, so no other cinematic should finish meanwhile.
        Services.MessageHub.SubscribeOnce<ZoneCinematicFinishedEvent>(_ => isFinished = true, timeline.SceneObject);
        timeline.Init(new ZoneTypeEntityTouple(NewKeys.HarvestLesson), isFirstTimelineToPlayAfterGameStart: false);
        timeline.Play();
        yield return Until(() => isFinished, seconds: 35, what: $"{name} to end");
        timeline.TriggerUnloadTimeline();
        timeline.SceneObject.Destroy();
    }
}
