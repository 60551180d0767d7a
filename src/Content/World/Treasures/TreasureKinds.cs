namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>The farmer walks over and opens it, for free.</summary>
    public static ObjectKind Chest(SoundEffects sounds) => subject => Standing(OnceUnlocked(Clicked(Work(
        subject, Interactions.Of(HumanActivity.Pick), new CollectActionStateChart(),
        feedback: InTurn(new ClearedFeedbackStateChart(), Effect(VisualEffects.Sparkle, 0.6f), Sound(sounds.ChestOpens))))));

    /// <summary>Opens at a click. The server draws what is inside.</summary>
    public static ObjectKind Gift(SoundEffects sounds) => _ => Standing(Clicked(InTurn(
        Effect(VisualEffects.Sparkle, 0.6f),
        new RequestCollectTreasureStateChart
        {
            SuccessState = InTurn(new ClearedFeedbackStateChart(), Sound(sounds.ChestOpens)), FailedState = Sound(sounds.Refuse),
        })));

    /// <summary>Takes its keys on a screen, and then stands open.</summary>
    public static ObjectKind LockedTreasure(SoundEffects sounds) => _ => Standing(new LockableTreasureStatesChoice
    {
        IsLockedStateChart = Clicked(new OpenScreenStateChart { ScreenType = UiViewTypes.Get("LockableTreasureScreenView") }),
        IsOpeningStateChart = InTurn(Effect(VisualEffects.Sparkle, 0.6f), Sound(sounds.ChestOpens), new BlockClickStateChart()),
        IsUnlockedStateChart = InTurn(new OpenLidStateChart { Degrees = TreasureModels.OpenAngle }, new BlockClickStateChart()),
    });
}
