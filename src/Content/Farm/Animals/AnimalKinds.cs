/*
 * Defines how farm animals, wild animals and feeding troughs react to the player. Each public
 * method takes the sounds and returns a function that builds the state chart for one object, sized
 * to that object. The charts also steer the animation: they pass an AnimalActivity as a number,
 * which the animators of AnimalClips compare in their conditions.
 */
using static Modules.ZoneSimulation.Info.ZoneAnimalInfo;

namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>
    /// The name must equal the one in the conditions of AnimalClips, or the animals would not
    /// change their animation.
    /// </summary>
    private static readonly AnimatorParameterDescription AnimalActivityParameter = new() { Name = "Activity" };

    /// <summary>
    /// An animal that eats and gives its goods when it is clicked. After many goods it also gives a gift, and then sleeps until it is
    /// woken.
    /// </summary>
    public static ObjectKind Animal(SoundEffects sounds, AudioContainer voice) => subject =>
    {
        var top = TopOf(subject);
        // The click box is a square derived from the height and not from the footprint: a top at 1
        // gives a box of 1 by 1 that is 1.1 high.
        var target = Box(new Vector2(0.5f + top.Y / 2), top.Y + 0.1f);
        // Each of the five states has a behaviour and also an entry in Activities, so a change to
        // one usually concerns the other. Collectable and NoFeed both stand idle; the animal eats
        // only while it produces.
        var day = new AnimalStateChart
        {
            OverlayPosition = top,
            Preview = new EmptyStateChart(),
            Collectable = Clicked(InTurn(new CollectActionStateChart(), Sound(voice)), target),
            Producing = Selected(SkipTimer(sounds, new SelectNextAnimalStateChart()), target),
            NoFeed = Clicked(InTurn(Sound(voice), new SelectFeedingSlotStateChart()), target),
            GiftReady = Clicked(InTurn(new CollectActionStateChart(), Sound(voice), Effect(VisualEffects.Sparkle, top.Y)), target),
            Sleeping = Clicked(new OpenScreenStateChart { ScreenType = UiViewTypes.Get(nameof(AnimalExhaustedView)) }, target),
            PreviewActivity = Doing(AnimalActivity.Idle),
            Activities = new Dictionary<AnimalState, AnimatorActivityDescription>
            {
                [AnimalState.Collectable] = Doing(AnimalActivity.Idle),
                [AnimalState.Producing] = Doing(AnimalActivity.Eat),
                [AnimalState.NoFeed] = Doing(AnimalActivity.Idle),
                [AnimalState.GiftReady] = Doing(AnimalActivity.Happy),
                [AnimalState.Sleeping] = Doing(AnimalActivity.Sleep),
            },
        };
        // Only the daily routine waits for the unlocking, as OnceUnlocked wraps that chart and not
        // the pattern chart around it. The coat is thus handled outside the lock.
        return Built(subject, Standing(new AnimalPatternStateChart { PatternApplied = OnceUnlocked(day) }, isInTheWay: false));
    };

    /// <summary>
    /// A wild animal. It is shy until the player has won its trust with the wheel, then hops around with its gift, and sleeps afterwards.
    /// </summary>
    public static ObjectKind WildAnimal(AudioContainer voice) => subject =>
    {
        // Unlike a farm animal, this one takes the width of its click box from the footprint.
        var target = Box(subject.FootprintSize, TopOf(subject).Y);
        var wheel = new OpenScreenStateChart { ScreenType = HudViews.WorldObjects.AnimalEncounterScreenViewType };
        return Standing(new AnimalEncounterStateChart
        {
            OverlayPosition = TopOf(subject),
            RequiresResearch = OnceUnlocked(Clicked(InTurn(Sound(voice), wheel), target)),
            Collectable = While(AnimalActivity.Happy, Clicked(InTurn(new CollectActionStateChart(), Sound(voice)), target)),
            Solved = While(AnimalActivity.Sleep, new BlockClickStateChart()),
        });

        // Plays the activity for as long as the behaviour is wrapped in it. The cast relies on the
        // order of the enum: Happy is sent as 4 and Sleep as 3, the same numbers that AnimalClips
        // casts for its conditions.
        static BaseStateChart While(AnimalActivity activity, BaseStateChart behaviour) =>
            new AnimatorActivityStateChart { InteractionActivityIndex = (int)activity, AnimationTriggeredStateChart = behaviour };
    };

    /// <summary>
    /// An empty trough is filled by sweeping over it, with the feeding first and then the seeds and
    /// the sound. A filled one opens its info panel on a click.
    /// </summary>
    public static ObjectKind Trough(SoundEffects sounds) => subject => Standing(new FeedingSlotStateChoice
    {
        EmptySlot = OnceUnlocked(Swept(Box(subject.FootprintSize, 0.7f),
            InTurn(new FeedActionStateChart(), Effect(VisualEffects.Seeds, 0.5f), Sound(sounds.AnimalEats)))),
        FilledSlot = Clicked(SidePanel(nameof(FeedingSlotInfoView))),
    });

    private static AnimatorActivityDescription Doing(AnimalActivity activity) =>
        new() { ActivityParameter = AnimalActivityParameter, ActivityIndex = (int)activity };
}
