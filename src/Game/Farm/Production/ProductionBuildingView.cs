/*
 * Chooses the animation of a workshop from whether goods are in production, whether its screen is
 * open and whether its character is being introduced. The outer chart moves between idle,
 * production, introduction and screen, and the screen state nests a smaller chart that again
 * follows production. Both levels get their choice from FollowProduction. The states end in Play,
 * which sets the activity and the icon, while StepSequence moves through the steps of the work
 * whenever an animation has finished.
 */
namespace Pallmere.Game.Farm;

using static UiHudStateEvents;

/// <summary>Animates a workshop while it is working, and has another animation for the time in which its screen is open.</summary>
public sealed class ProductionBuildingView : StateChartView
{
    public const int IdleActivity = 1;

    /// <summary>The activity while the building's screen is open. Its variant is 0 if nothing is being made, and otherwise 1.</summary>
    public const int ProductionActivity = 2;

    /// <summary>
    /// Index of the step played last. It is raised before playing, so three steps run 1, 2, 0, 1.
    /// It is not reset when production ends, so the next production goes on from there.
    /// </summary>
    private int _sequenceStep;
    /// <summary>
    /// Set when the screen opens during production, and used up by the next call of Play.
    /// </summary>
    private bool _forceNextAnimation;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeProvider = null!;

    public required UiViewType ProductionViewType { get; init; }

    public required UiViewType HardCurrencyShopViewType { get; init; }

    public required AnimatedBuildingView AnimatedBuildingView { get; init; }

    /// <summary>The steps of the work. They are repeated, beginning with the second.</summary>
    public required IReadOnlyList<(int Activity, int Variant)> AnimationSequence { get; init; }

    public ActionCameraView? ActionCamera { get; init; }

    /// <summary>Visible while nothing is being made.</summary>
    public SceneObject? StateIcon { get; init; }

    protected override void OnStarted()
    {
        AnimatedBuildingView.AnimationFinishedActivity = StepSequence;
        base.OnStarted();
    }

    protected override void SetupViewChart(IStateChartEditor editor)
    {
        var idle = editor.State("IdleAnimation");
        var production = editor.State("ProductionAnimation");
        var introduction = editor.State("IntroductionAnimation");
        var screen = CloseUpState(editor, "ProductionScreenAnimation", ActionCamera);
        var choice = FollowProduction(editor, "AnimationChoice", idle, production);

        idle.Entry(() => Play(IdleActivity, 0, isIdle: true));
        idle.Event<NpcIntroductionEvent>(IsOwnCharacter).Target(introduction);
        idle.Event<UiOpeningEvent>(IsProductionScreen).Target(screen);

        // The subscription lasts as long as this state, so that finished animations of the other
        // states do not advance the sequence.
        production.Entry(AnimatedBuildingView.SubscribeToAnimationFinished);
        production.Entry(StartProductionAnimation);
        production.Exit(AnimatedBuildingView.UnsubscribeFromAnimationFinished);
        production.Event<NpcIntroductionEvent>(IsOwnCharacter).Target(introduction);
        // The flag is set before the screen state is entered, so the first Play of the nested
        // chart hands it to SetActivity.
        production.Event<UiOpeningEvent>(IsProductionScreen).Effect(() => _forceNextAnimation = true).Target(screen);

        introduction.Entry(() => Play(ProductionActivity, 0, isIdle: false));
        introduction.Event<UiOpeningEvent>(IsProductionScreen).Target(screen);
        // Either kind of dialog ending leads back to the choice, without a check of which dialog
        // it was.
        introduction.Event<QyvDialogCompletedEvent>().Target(choice);
        introduction.Event<DialogCompletedEvent>().Target(choice);

        screen.Nest(SetupScreenAnimation);
        screen.Event<CloseUiCommand>(command => command.ViewType == ProductionViewType || command.ViewType == HardCurrencyShopViewType)
            .Target(choice);
        // The opening of any further view also ends the screen animation, whatever its type.
        screen.Event<UiOpeningEvent>().Target(choice);
    }

    private void SetupScreenAnimation(IStateChartEditor editor)
    {
        var idle = editor.State("ProductionScreenIdleAnimation");
        var production = editor.State("ProductionScreenProductionAnimation");
        FollowProduction(editor, "ProductionScreenAnimationChoice", idle, production);
        idle.Entry(() => Play(ProductionActivity, 0, isIdle: true));
        production.Entry(() => Play(ProductionActivity, 1, isIdle: false));
    }

    /// <returns>The choice between the two states, where the level begins.</returns>
    private IStateChartVertexEditor FollowProduction(
        IStateChartEditor editor, string name, IStateChartStateEditor idle, IStateChartStateEditor production)
    {
        var choice = editor.Choice(name);
        editor.Initial("Initial").Transition().Target(choice);
        choice.Transition().Condition(HasGoodsInProduction).Target(production);
        choice.Transition().Target(idle);
        // Each state waits for the one event that can end it, and the choice then checks again. If
        // another good is in production after one has finished, the production state is entered
        // anew.
        idle.Event<ZoneProductionScheduledEvent>(message => message.ReferenceId == EntityId).Target(choice);
        production.Event<ProductionFinishedEvent>(message => message.EntityId == EntityId).Target(choice);
        return choice;
    }

    /// <summary>
    /// An invalid entity counts as idle, and the service is not asked about it.
    /// </summary>
    private bool HasGoodsInProduction() =>
        EntityId.IsValid && InfoService.Stage.ProductionBuilding.HasGoodsInProduction(EntityId, TimeProvider.GetDateTimeNow());

    private bool IsProductionScreen(UiOpeningEvent opening) => IsOwnScreen(opening, ProductionViewType);

    private bool IsOwnCharacter(NpcIntroductionEvent message) => message.Npc == AnimatedBuildingView.NpcBuildingView?.NPC;

    private void StartProductionAnimation()
    {
        StepSequence();
        // Needed for an empty sequence: StepSequence then returns before Play, which would
        // otherwise have hidden the icon.
        StateIcon?.ActiveSelf = false;
    }

    private void StepSequence()
    {
        if (AnimationSequence.Count == 0)
            return;
        // The remainder leads from the last step back to index 0, and a sequence with a single
        // step repeats that step.
        _sequenceStep = (_sequenceStep + 1) % AnimationSequence.Count;
        Play(AnimationSequence[_sequenceStep].Activity, AnimationSequence[_sequenceStep].Variant, isIdle: false);
    }

    private void Play(int activity, int variant, bool isIdle)
    {
        AnimatedBuildingView.SetActivity(activity, variant, _forceNextAnimation);
        _forceNextAnimation = false;
        StateIcon?.ActiveSelf = isIdle;
    }
}
