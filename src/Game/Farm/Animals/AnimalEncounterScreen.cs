/*
 * Runs the research wheel for one animal. A click on the button checks the cost and publishes a
 * research action; the answer arrives as ZoneAnimalEncounterResearchedEvent and starts the
 * animation towards the slot it names. SetInitialData has to come first, because the other methods
 * depend on the animal's id. The index of the current slot links the spins, and the running tween
 * is kept so that a new click or closing can stop it. The screen closes itself when the encounter
 * is solved.
 */
namespace Pallmere.Game.Farm;

/// <summary>
/// Shows the wheel with which the player wins a wild animal's trust. The rules draw the result; the wheel only displays it.
/// </summary>
public sealed class AnimalEncounterScreen : GameUiView
{
    private const float FullRotationDegree = 360;

    public float InitialPunchPower = 0.0125f;
    public float InitialPunchDuration = 0.125f;
    /// <summary>
    /// Average speed in full turns per second. It divides the duration of a spin, so it must be
    /// greater than 0.
    /// </summary>
    public float WheelRotationPerSec = 1;
    public int InitialRotations = 1;
    public float EndPunchPower = 0.05f;
    public float EndPunchDuration = 0.5f;
    public UiViewType GenericTooltip = null!;
    public AudioContainer? StopSound;

    [Install] public IInfoService InfoService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IEnergyViewService EnergyViewService = null!;
    [Install] public IRiftEnergyViewService RiftEnergyViewService = null!;

    [UiRef] public Label AnimalName = null!;
    [UiRef] public ProgressBarSizeDeltaView ResearchProgressBar = null!;
    [UiRef] public Rectangle WheelRotationTransform = null!;
    [UiRef] public Label[] WheelSlots = [];
    [UiRef] public Button SpinButton = null!;
    [UiRef] public Label SpinButtonText = null!;
    [UiRef] public ZoneTypeImage SpinButtonIcon = null!;
    [UiRef] public SceneObject Headline = null!;
    [UiRef] public ItemView ItemView = null!;

    private EntityId _animalEncounterId;
    /// <summary>
    /// The slot at which the wheel stands, or to which it is turning. It is the start of the next
    /// spin and is not reset by SetInitialData.
    /// </summary>
    private int _currentIndex;
    private Tween? _wheelSpinningSequence;

    private IZoneAnimalEncounterDataProvider Encounters => InfoService.Stage.AnimalEncounter;

    private ZoneAnimalEncounterConfig Config =>
        InfoService.GameDesign.AnimalEncounters.Get(InfoService.Stage.ZoneType.Get(_animalEncounterId));

    /// <summary>
    /// With 8 slots this is 45 degrees. The wheel needs at least one slot.
    /// </summary>
    private float SlotAngle => FullRotationDegree / WheelSlots.Length;

    public override void SetInitialData(IUiData? data)
    {
        _animalEncounterId = ((EntityViewData)data!).EntityId;
        var config = Config;
        var cost = Config.SpinCost;
        AnimalName.Text = UiLoca.NameOf(config.ZoneType);
        WheelSlots.ShowEach(config.ResearchWheel, static (slot, entry) => slot.Text = $"{entry.ResearchAmount}");
        // The headline and its item view appear only for a cost that is not one of the two
        // energies.
        Headline.ActiveSelf = EnergyOf(cost.ZoneType) == null;
        if (Headline.ActiveSelf)
            ItemView.Init(cost.ZoneType);
        SpinButtonIcon.ZoneType = cost.ZoneType;
        SpinButtonText.Text = $"{cost.Value}";
        ResetSpinningWheelAnimation();
    }

    protected override void OnLoaded() => SpinButton.Clicked.Add(SpinResearchWheel);

    protected override void OnOpenedView() => MessageHub.Subscribe<ZoneAnimalEncounterResearchedEvent>(StartWheelSpinning, this);

    /// <summary>Without this, the end of a spin would close whatever the screen shows next.</summary>
    protected override void OnClosingView() => _wheelSpinningSequence?.Kill();

    private IEnergyViewService? EnergyOf(Key cost) => cost switch
    {
        Key.Energy => EnergyViewService,
        Key.RiftEnergy => RiftEnergyViewService,
        _ => null,
    };

    private void UpdateResearchProgress() => ResearchProgressBar.Show(
        Encounters.GetCurrentResearchAmount(_animalEncounterId), Encounters.GetRequiredResearchAmount(_animalEncounterId));

    /// <summary>
    /// Puts the wheel at rest on its current slot. The tween is stopped first, or it would go on
    /// changing the angle. The scale is restored because a stopped punch may leave it enlarged.
    /// </summary>
    private void ResetSpinningWheelAnimation()
    {
        _wheelSpinningSequence?.Kill();
        UpdateResearchProgress();
        TurnTo(-SlotAngle * _currentIndex);
        WheelRotationTransform.LocalScale = Vector3.One;
    }

    private void TurnTo(float degrees) => WheelRotationTransform.LocalEulerAngles = new Vector3(0, 0, degrees);

    private Tween Punch(float power, float seconds) => WheelRotationTransform.PunchScale(new Vector3(power), seconds);

    private void SpinResearchWheel()
    {
        // A click during a spin skips the rest of the animation, and the wheel jumps to the
        // result.
        ResetSpinningWheelAnimation();
        var cost = Config.SpinCost;
        var energy = EnergyOf(cost.ZoneType);
        // Skipping a spin also skips its closing step, so a solved encounter is closed from here,
        // without paying again.
        if (Encounters.IsEncounterSolved(_animalEncounterId))
            _wheelSpinningSequence = Punch(EndPunchPower, EndPunchDuration).For(this).Then(CloseView).Play();
        else if (energy?.GetEnergyDisplayed() < cost.Value)
            MessageHub.Publish(new ZoneEnergyIsZeroEvent(cost.ZoneType));
        else if (energy != null || InfoService.Player.Items.CanDeduct(cost, useHardCurrency: false).HasEnough)
            PublishSpinAction();
        else
            OfferMissing(cost);
    }

    /// <summary>
    /// Offers to buy what is missing and spins after the purchase. Goods that can't be offered get
    /// only a tooltip at the button.
    /// </summary>
    private void OfferMissing(ZoneIntData cost)
    {
        if (InfoService.CanBeOffered(cost.ZoneType))
        {
            var purchase = MissingGoods.Purchase(InfoService, MessageHub, cost, then: PublishSpinAction);
            ItemDeductionService.Deduct(purchase with { OnPlayerMissingBuildingAction = CloseView });
            return;
        }

        MessageHub.Publish(new ShowTooltipAction(
            GenericTooltip,
            new TooltipData(EntityId.Invalid, cost.ZoneType, SpinButton.Rectangle, new(0, 30), PointerId: 0, Persistent: true)));
    }

    private void PublishSpinAction() => MessageHub.Publish(new ZoneResearchAnimalEncounterAction { Id = _animalEncounterId });

    private void StartWheelSpinning(ZoneAnimalEncounterResearchedEvent researched)
    {
        // The event is published for any researched animal, and this wheel must turn only for its
        // own.
        if (researched.Animal != _animalEncounterId)
            return;
        // The wheel turns forward only, by 1 to 8 steps if it has 8 slots. From slot 6 to slot 1
        // it is 1 - 6 + 8 = 3 steps; the same slot again gives a whole turn of 8.
        var steps = researched.WheelIndex - _currentIndex + (researched.WheelIndex > _currentIndex ? 0 : WheelSlots.Length);
        var from = -SlotAngle * _currentIndex;
        // In that example, with one initial rotation, the angle is 3 * 45 + 360 = 495. The wheel
        // goes from -270 to -765 degrees, which looks like -45, the place of slot 1. At one turn
        // per second this takes 1.375 seconds.
        var angle = SlotAngle * steps + InitialRotations * FullRotationDegree;
        // Set before the animation ends, so that a reset in the middle lands on the new slot.
        _currentIndex = researched.WheelIndex;
        // The first punch and the turn run together. The progress bar is refreshed as a step of
        // the sequence, because an earlier refresh would reveal the result.
        _wheelSpinningSequence = new Sequence()
            .Append(Punch(InitialPunchPower, InitialPunchDuration))
            .Join(Tween.Value(from, from - angle, angle / FullRotationDegree / WheelRotationPerSec, TurnTo).With(Eases.OutQuad))
            .Call(UpdateResearchProgress)
            .Call(() => AudioService.PlayAudio(StopSound, 0, AudioChannel.Effects))
            .Append(Punch(EndPunchPower, EndPunchDuration))
            .For(this).Then(CloseIfSolved).Play();
    }

    private void CloseIfSolved()
    {
        if (Encounters.IsEncounterSolved(_animalEncounterId))
            CloseView();
    }
}
