using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Design.NewKeys;

namespace Pallmere.Content.Farm;

/// <summary>Adds the buildings that produce goods, with their behaviour and their models, which move while they work.</summary>
internal static class WorkshopViews
{
    private const int WorkingActivity = 3;
    private const float StepSeconds = 1.2f;

    private static readonly AnimationClip Chugging =
        Step(KeyCurve.Smooth((0, 1), (0.3f, 1.012f), (0.6f, 1), (0.9f, 1.012f), (StepSeconds, 1)));
    private static readonly AnimationClip Heaving = Step(KeyCurve.Smooth((0, 1), (0.7f, 1.022f), (0.9f, 0.994f), (StepSeconds, 1)));

    public static void AddTo(ContentBuilder content)
    {
        var objects = content.Objects;
        objects.SetKind(ZoneArchetype.ProductionBuilding, ObjectKinds.Workshop);
        objects.SetKind(ZoneArchetype.AutoProduction, ObjectKinds.AutoProducer(content.Sounds.Effects));
        objects.SetKind(ZoneArchetype.LimitedProductionBuildingType, ObjectKinds.LimitedProducer);

        Add(FeedMill, WorkshopModels.FeedMill, Jobs.Milling);
        Add(Sawmill, WorkshopModels.Sawmill, Jobs.Sawing);
        Add(SawmillSmall, WorkshopModels.SawmillSmall, Jobs.SawingAlone);
        Add(Bakery, WorkshopModels.Bakery, Jobs.Baking);
        Add(Dairy, WorkshopModels.Dairy, Jobs.Churning);
        Add(Mason, WorkshopModels.Mason, Jobs.Hammering);
        Add(Loom, WorkshopModels.Loom, Jobs.Spinning);
        Add(GlassBlower, WorkshopModels.GlassBlower, Jobs.BlowingGlass);
        Add(CampStove, WorkshopModels.CampStove);
        objects.Add(Sawmill, static () => WorkshopModels.Sawmill.Make(0), AssetVariation.Step0);
        objects.Add(Sawmill, static () => WorkshopModels.Sawmill.Make(2), AssetVariation.Step1);
        objects.Add(AP_WaterWell, static () => AutoProducer(WorkshopModels.WaterWell));

        void Add(Key type, ModelKit kit, Job? job = null) => objects.Add(type, () => Workshop(kit, job));
    }

    /// <summary>
    /// Creates the view for a <see cref="DrivenBuildingView"/> on the same object. The machinery moves during the activity "production",
    /// which has two variants.
    /// </summary>
    public static AnimatedBuildingView Driven(ModelKit kit) => Animated(kit, static _ => null,
        (DrivenBuildingView.ProductionActivity, 0, Chugging), (DrivenBuildingView.ProductionActivity, 1, Heaving));

    /// <summary>
    /// Adds a close-up from the player's usual side, whichever way the building is turned. There is space for the slots of the screen below
    /// the building.
    /// </summary>
    public static ActionCameraView AddCloseUp(SceneObject building, ModelKit kit)
    {
        var distance = 13 + kit.Width * 0.9f;
        var closeUp = AddCloseUp(building, distance);
        closeUp.Camera.SceneObject.Add(new AbovePanels { Distance = distance });
        return closeUp;
    }

    /// <inheritdoc cref="AddCloseUp(SceneObject, ModelKit)"/>
    public static ActionCameraView AddCloseUp(SceneObject building, float distance)
    {
        var look = Rotation.Euler(24, HomeLand.Heading, 0);
        var eye = new SceneObject("Close-up", building) { ActiveSelf = false };
        eye.Add(new WorldAnchor { Offset = new Vector3(0, 0.7f, 0) - look.Rotate(Vector3.UnitZ) * distance, Rotation = look });
        return building.Add(new ActionCameraView { Camera = eye.Add<VirtualCamera>(), ObjectCullingDistance = distance * 0.6f });
    }

    private static SceneObject Workshop(ModelKit kit, Job? job)
    {
        var animated = Animated(
            kit, building => job?.AddTo(building, ProductionBuildingView.IdleActivity),
            (ProductionBuildingView.ProductionActivity, 1, Chugging), (WorkingActivity, 0, Chugging), (WorkingActivity, 1, Heaving));
        animated.SceneObject.Add(new ProductionBuildingView
        {
            AnimatedBuildingView = animated,
            AnimationSequence = [(WorkingActivity, 0), (WorkingActivity, 1), (WorkingActivity, 0)],
            ActionCamera = AddCloseUp(animated.SceneObject, kit),
            ProductionViewType = HudViews.WorldObjects.ProductionScreenViewType,
            HardCurrencyShopViewType = HudViews.Shared.HardCurrencyShopViewType,
        });
        return animated.SceneObject;
    }

    private static SceneObject AutoProducer(ModelKit kit)
    {
        var animated = Driven(kit);
        return animated.SceneObject.Add(new AutoProductionBuildingView { AnimatedBuildingView = animated, ProductionAnimationVariations = 2 })
            .SceneObject;
    }

    /// <summary>Creates an animated view. The machinery doesn't move for any other values of the parameters.</summary>
    private static AnimatedBuildingView Animated(
        ModelKit kit, Func<SceneObject, NpcBuildingView?> addWorker, params (int Activity, int Variant, AnimationClip Clip)[] work)
    {
        var building = new SceneObject(kit.Name);
        var model = kit.Make();
        model.SetParent(building);
        var animator = model.Add(new Animator
        {
            States =
            [
                .. work.Select(static step => new AnimatorState
                {
                    Name = $"Work {step.Activity} {step.Variant}", Tag = "Working", Clip = step.Clip, Fade = 0.15f,
                    Conditions = [new("Activity", step.Activity), new("Variant", step.Variant)],
                }),
                new() { Name = "Rest", Fade = 0.3f },
            ],
        });
        if (!kit.AlwaysRuns && model.Get<Machinery>() is { } machinery)
            animator.StateEntered += state => machinery.IsWorking = state.Tag == "Working";
        return building.Add(new AnimatedBuildingView
        {
            BuildingAnimator = animator,
            BuildingStepSequenceListener = model.Add<AnimationStepSequenceListener>(),
            NpcBuildingView = addWorker(building),
        });
    }

    private static AnimationClip Step(KeyCurve size) => new()
    {
        Length = StepSeconds,
        Loops = true,
        Tracks = [new ClipTrack("", AnimatedValue.Scale, size)],
        Events = [new AnimationEvent(StepSeconds, nameof(AnimationStepSequenceListener.StepSequence))],
    };

    /// <summary>Shows the building above the screen's panels, which fill the lower part of a window that isn't wide.</summary>
    private sealed class AbovePanels : Component, ICameraExtension
    {
        // The least width of such a window, as a share of its height.
        private const float WideWindow = Split.WideCanvas / 1920;
        private const float HalfWideWindow = Split.HalfWideCanvas / 1920;

        public required float Distance { get; init; }

        public void Adjust(ref CameraPose pose, float delta)
        {
            var shape = Window.Size.X / Window.Size.Y;
            if (shape >= WideWindow)
                return;
            var (back, down) = shape >= HalfWideWindow ? (0, 0.08f) : (0.9f, 0.27f);
            pose.Position -= (Transform.Forward * back + Transform.Up * down + Transform.Right * 0.05f) * Distance;
        }
    }
}
