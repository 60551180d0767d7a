namespace Pallmere.Content.People;

/// <summary>The values of a person's "Activity".</summary>
public enum HumanActivity
{
    /// <summary>Standing, walking or running, depending on "Forward" and "Turn".</summary>
    Move,
    Idle,
    Chop,
    Mine,
    Cut,
    Dig,
    Build,
    Pick,
    Sow,
    Feed,
    Carry,
    Talk,
    Wave,
    Cheer,
}

public static class HumanAnimator
{
    public const string MovementState = "Base Layer.Movement Blend";
    public const string CustomState = "Base Layer.Custom";

    /// <summary>The layer that raises the arms to carry something. It doesn't affect the legs.</summary>
    public const int CarryingLayer = 1;

    private const string LooksAround = PickRandomLookAtTarget.LookAtTag;

    /// <summary>The event that occurs once each time that a work animation is played.</summary>
    public static AnimatorEventDefinition ToolHit { get; } = new() { Name = "ToolHit" };

    public static IReadOnlyList<Interaction> Work { get; } =
    [
        new(HumanActivity.Chop, Key.Chopping, Key.Axe),
        new(HumanActivity.Mine, Key.Mining, Key.Pickaxe),
        new(HumanActivity.Cut, Key.Cutting, Key.Scythe),
        new(HumanActivity.Dig, Key.Digging, Key.Shovel),
        new(HumanActivity.Build, Key.Hammering, Key.Hammer),
        new(HumanActivity.Pick, Key.Picking),
        new(HumanActivity.Sow, Key.Sowing),
        new(HumanActivity.Feed, Key.Feeding),
    ];

    public static IReadOnlyList<Interaction> Gestures { get; } =
    [
        new(HumanActivity.Idle, Key.Idle),
        new(HumanActivity.Carry, Key.Carrying, Key.Basket),
        new(HumanActivity.Talk, Key.Talking),
        new(HumanActivity.Wave, Key.Waving),
        new(HumanActivity.Cheer, Key.LevelUp),
    ];

    public static Animator Create(SoundEffects? sounds = null, AnimationClip? habit = null) => new()
    {
        States =
        [
            .. Work.Concat(Gestures).Select(interaction => StateOf(interaction, new WorkClips(sounds), habit)),
            Moving(),
            // This state comes after the one without conditions, so it can only be reached with a cross-fade.
            new()
            {
                Name = CustomState,
                Clip = new() { Name = "customLoop", Length = Gaits.Stand.Length, Loops = true, Movement = Gaits.Stand.Movement },
            },
        ],
        Layers = [new AnimatorLayer { Clip = GestureClips.CarryingArms }],
    };

    /// <summary>Creates the animator of a person who only does one kind of work, whichever activity a building requests.</summary>
    /// <param name="welcome">The animation that plays while a customer is watching and there is no work.</param>
    public static Animator CreateForTrade(AnimationClip trade, AnimationClip welcome) => new()
    {
        States =
        [
            new()
            {
                Name = "Welcome", Clip = welcome, Fade = 0.3f,
                Conditions = [new("Activity", ProductionBuildingView.ProductionActivity), new("Variant", 0)],
            },
            Moving(new AnimatorCondition("Activity", (int)HumanActivity.Move)),
            new() { Name = "Trade", Clip = trade, Fade = 0.3f },
        ],
    };

    private static AnimatorState Moving(params AnimatorCondition[] conditions) => new()
    {
        Conditions = conditions,
        Name = MovementState, Tag = LooksAround, Clip = new() { Length = Gaits.Stand.Length, Loops = true },
        Blends = Gaits.NewBlends(), Fade = 0.18f,
    };

    private static AnimatorState StateOf(Interaction interaction, WorkClips work, AnimationClip? habit) => new()
    {
        Name = interaction.Activity.ToString(),
        Tag = interaction.Activity is HumanActivity.Talk or HumanActivity.Wave or HumanActivity.Carry ? LooksAround : "",
        Conditions = [new AnimatorCondition("Activity", (int)interaction.Activity)],
        Behaviours = [new AnimatorStatePublisher { Identifier = interaction.Activity.ToString(), ZoneTypeIdentifier = interaction.Key }],
        Fade = 0.15f,
        Clip = interaction.Activity switch
        {
            HumanActivity.Chop => work.Chop(),
            HumanActivity.Mine => work.Mine(),
            HumanActivity.Cut => work.Cut(),
            HumanActivity.Dig => work.Dig(),
            HumanActivity.Build => work.Build(),
            HumanActivity.Pick => work.Pick(),
            HumanActivity.Sow => work.Sow(),
            HumanActivity.Feed => work.Feed(),
            HumanActivity.Carry => GestureClips.Carry,
            HumanActivity.Talk => GestureClips.Talk,
            HumanActivity.Wave => GestureClips.Wave,
            HumanActivity.Cheer => GestureClips.Cheer,
            _ => habit ?? GestureClips.Idle,
        },
    };
}
