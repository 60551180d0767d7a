namespace Pallmere.Game.Farm;

/// <summary>Published when the ferryman is on board.</summary>
public readonly record struct BoatReadyForDepartureEvent : IMessage;

/// <summary>
/// Makes the ferryman walk between his places on the jetty and on deck. His parent is the ferry. While the guests of the feast are here, he is
/// one of them instead.
/// </summary>
public sealed class BoatCharacterAnimatorView : Component
{
    private const float WalkSeconds = 2;

    /// <summary>The walking speed as a share of the running animation's speed.</summary>
    private const float Pace = 0.25f;

    private const float FacingTheShore = 180;

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IStoryProgress StoryProgress = null!;

    public required Animator Animator { get; init; }

    public required Vector3 OnDeck { get; init; }

    public required Vector3 OnJetty { get; init; }

    public void GoAboard() => WalkTo(OnDeck, () => MessageHub.Publish(new BoatReadyForDepartureEvent()));

    public void GoAshore() => WalkTo(OnJetty, null);

    protected override void OnStarted()
    {
        MessageHub.Subscribe<ZoneQuestCompletedEvent>(_ => ShowUnlessAtFeast(), this);
        MessageHub.Subscribe<ZoneCinematicFinishedEvent>(_ => ShowUnlessAtFeast(), this);
        ShowUnlessAtFeast();
    }

    protected override void OnDestroyed() => MessageHub.UnsubscribeAll(this);

    private void ShowUnlessAtFeast() => SceneObject.ActiveSelf = !StoryProgress.AreGuestsHere;

    private void WalkTo(Vector3 place, Action? then)
    {
        Tween.KillAll(this);
        var way = (place - Transform.LocalPosition) with { Y = 0 };
        if (!way.IsZero())
        {
            Transform.LocalRotation = Rotation.Look(way);
            Animator.SetFloat(MovementLayerData.ForwardHash, Pace);
        }

        Tween.Value(Transform.LocalPosition, place, WalkSeconds, at => Transform.LocalPosition = at).With(Eases.Linear).For(this).Then(() =>
        {
            Animator.SetFloat(MovementLayerData.ForwardHash, 0);
            Transform.LocalRotation = Rotation.Euler(0, FacingTheShore, 0);
            then?.Invoke();
        }).Play();
    }
}
