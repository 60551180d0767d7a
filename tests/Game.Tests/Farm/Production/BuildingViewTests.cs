/*
 * Checks how production buildings turn game events into animator values. The constructor builds a
 * model below a spawned object, with an animator and an AnimatedBuildingView, and each test adds
 * the view it examines. A frame step then lets that view start, after which events or direct calls
 * drive it and Shown reads the resulting pose. The services answer from _isBusy at the time they
 * are asked, so a test can end production halfway through.
 */
using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Tests;

public sealed class BuildingViewTests : ObjectStage
{
    private static readonly UiViewType Production = UiViewTypes.Get("Production");

    /// <summary>
    /// The model, animator and animated view are built anew for each test, because xUnit creates a
    /// new instance of the class per test.
    /// </summary>
    private readonly SceneObject _model;
    private readonly Animator _animator;
    private readonly AnimatedBuildingView _animated;
    private bool _isBusy = true;

    public BuildingViewTests()
    {
        var buildings = Answers.Of<IZoneProductionBuildingDataProvider>(("HasGoodsInProduction", _ => _isBusy));
        Services.OfType<InfoService>().Single().Stage = Answers.Of<IZoneStageDataProvider>(("ProductionBuilding", _ => buildings));
        _model = new SceneObject("Model", Spawn(NewProbe("root")).SceneObject);
        // No states are needed, since the tests read the integers that the views set and not a
        // playing animation.
        _animator = _model.Add(new Animator { States = [] });
        _animated = _model.Add(
            new AnimatedBuildingView { BuildingAnimator = _animator,
                BuildingStepSequenceListener = _model.Add<AnimationStepSequenceListener>() });
    }

    /// <summary>
    /// The pose as (Activity, Variant), the same order as the pairs in AnimationSequence.
    /// </summary>
    private (int, int) Shown => (_animator.GetInteger(Animator.HashOf("Activity")), _animator.GetInteger(Animator.HashOf("Variant")));

    /// <summary>
    /// The story is cumulative, so its order matters. A screen opened for entity 43 changes
    /// nothing, while one for this building shows (2, 1) and holds it even when the sequence steps.
    /// Closing it goes on after (3, 2), which wraps round to (3, 0). Clearing _isBusy has no effect
    /// by itself; the pose changes to (1, 0) only with the finished event.
    /// </summary>
    [Fact]
    public void A_workshop_begins_its_loop_with_the_second_step_poses_for_its_own_screen_and_then_goes_on()
    {
        _model.Add(new ProductionBuildingView
        {
            AnimatedBuildingView = _animated, AnimationSequence = [(3, 0), (3, 1), (3, 2)], ProductionViewType = Production,
            HardCurrencyShopViewType = UiViewTypes.Get("Shop"),
        });
        Frame.Step();
        Assert.Equal((3, 1), Shown);

        (Action Deed, (int, int) Pose)[] story =
        [
            (_animated.BuildingStepSequenceListener!.StepSequence, (3, 2)),
            (() => Hub.Publish(new UiOpeningEvent(Production, new EntityViewData(new EntityId(43)))), (3, 2)),
            (() => Hub.Publish(new UiOpeningEvent(Production, new EntityViewData(Id))), (2, 1)),
            (_animated.BuildingStepSequenceListener.StepSequence, (2, 1)),
            (() => Hub.Publish(new CloseUiCommand(Production)), (3, 0)),
            (() => _isBusy = false, (3, 0)),
            (() => Hub.Publish(new ProductionFinishedEvent(Id, default, Skipped: false)), (1, 0)),
        ];
        foreach (var (deed, pose) in story)
        {
            deed();
            Assert.Equal(pose, Shown);
        }
    }

    [Fact]
    public void An_automatic_producer_shows_what_it_was_told_before_its_start_and_its_icon_only_while_it_needs_fuel()
    {
        var icon = new SceneObject("Icon") { ActiveSelf = false };
        var view = _model.Add(new AutoProductionBuildingView { AnimatedBuildingView = _animated, IdleIcon = icon });
        // Told before the first frame step, so the view has to keep the state until it starts. The
        // later call to SetInProduction shows at once, without another frame.
        view.SetNeedFuel();
        Frame.Step();
        Assert.Equal(((0, 0), true), (Shown, icon.ActiveSelf));
        view.SetInProduction();
        Assert.Equal(((1, 0), false), (Shown, icon.ActiveSelf));
    }
}
