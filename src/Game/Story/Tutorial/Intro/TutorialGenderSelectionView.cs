/*
 * Shows both avatars side by side with the player's current look and publishes the one that is
 * confirmed. Opening the view lowers both figures and hides both choices. Clicking a figure then
 * goes through Select, which switches the choices, animations, heights and camera together.
 * Confirming publishes the stored selection and closes the view.
 */
namespace Pallmere.Game.Story;

/// <summary>Lets the player choose between the two avatars. The man is on the left, and the woman is on the right.</summary>
public sealed class TutorialGenderSelectionView : GameUiView
{
    /// <summary>How much lower a figure stands while it has no buttons below it, in canvas units.</summary>
    private const float RoomForButtons = 72;

    private const float SecondsToRise = 0.25f;

    [Install] public IInfoService InfoService = null!;
    [Install] public IUiReferenceService UiReferenceService = null!;

    [UiRef] public Button LeftButton = null!;
    [UiRef] public Button LeftCancel = null!;
    [UiRef] public Button LeftConfirm = null!;
    [UiRef] public Button RightButton = null!;
    [UiRef] public Button RightCancel = null!;
    [UiRef] public Button RightConfirm = null!;
    [UiRef] public SceneObject LeftChoice = null!;
    [UiRef] public SceneObject RightChoice = null!;
    [UiRef] public PlayerVisualizationView LeftFigure = null!;
    [UiRef] public PlayerVisualizationView RightFigure = null!;

    // Markers with a virtual camera, if the stage has them.
    public Key DefaultCamera;
    public Key LeftCamera;
    public Key RightCamera;

    /// <summary>The animation of the selected figure.</summary>
    public int ChosenActivity;

    /// <summary>
    /// Written by Select and read only when the player confirms.
    /// </summary>
    private bool _isFemale;

    protected override void OnLoaded()
    {
        LeftButton.Clicked.Add(SelectLeft);
        // Cancelling one figure selects the other, so there is no way back to the state without a
        // selection.
        LeftCancel.Clicked.Add(SelectRight);
        LeftConfirm.Clicked.Add(ConfirmSelection);
        RightButton.Clicked.Add(SelectRight);
        RightCancel.Clicked.Add(SelectLeft);
        RightConfirm.Clicked.Add(ConfirmSelection);
    }

    protected override void OnOpeningView()
    {
        var look = InfoService.Player.Customization.Customization;
        LeftFigure.OpenView(look with { IsFemale = false });
        RightFigure.OpenView(look with { IsFemale = true });
        LeftChoice.ActiveSelf = RightChoice.ActiveSelf = false;
        // Set directly and not with a tween, so both figures already stand low when the view
        // opens.
        PlaceOf(LeftFigure).Nudge = PlaceOf(RightFigure).Nudge = new Vector2(0, -RoomForButtons);
    }

    protected override void OnOpenedView() => SwitchToCustomCamera(DefaultCamera);

    private void SelectLeft() => Select(isFemale: false);

    private void SelectRight() => Select(isFemale: true);

    private void Select(bool isFemale)
    {
        _isFemale = isFemale;
        LeftChoice.ActiveSelf = !isFemale;
        RightChoice.ActiveSelf = isFemale;
        // The figure that isn't selected goes back to activity 0, so only one plays the chosen
        // animation.
        LeftFigure.TriggerActivity(isFemale ? 0 : ChosenActivity);
        RightFigure.TriggerActivity(isFemale ? ChosenActivity : 0);
        // Movements from an earlier click would otherwise go on writing the same Nudge values as
        // the new ones.
        Tween.KillAll(this);
        MakeRoom(LeftFigure, !isFemale);
        MakeRoom(RightFigure, isFemale);
        SwitchToCustomCamera(isFemale ? RightCamera : LeftCamera);
    }

    private void MakeRoom(PlayerVisualizationView figure, bool hasButtons)
    {
        var place = PlaceOf(figure);
        // The movement begins at the current height, so a quick change of mind doesn't make the
        // figure jump.
        Tween.Value(place.Nudge, new Vector2(0, hasButtons ? 0 : -RoomForButtons), SecondsToRise, nudge => place.Nudge = nudge)
            .With(Eases.OutCubic).For(this).Play();
    }

    private static Rectangle PlaceOf(PlayerVisualizationView figure) => (Rectangle)figure.Transform;

    private void ConfirmSelection()
    {
        MessageHub.Publish(new ZoneCharacterChangedGenderAction { IsFemale = _isFemale });
        Close();
    }

    private void SwitchToCustomCamera(Key anchor)
    {
        // Without a matching marker or a virtual camera on it, nothing is published and the
        // current camera stays.
        if (UiReferenceService.GetUiReference(new UiReferenceKey(anchor))?.Get<VirtualCamera>() is { } camera)
            MessageHub.Publish(new SwitchCameraEvent(GameCamera.CameraMode.CustomCamera, camera));
    }
}
