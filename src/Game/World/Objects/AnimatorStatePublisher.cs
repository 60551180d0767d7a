namespace Pallmere.Game.World;

/// <summary>
/// Tells the components on the animator's object that its state has ended. Components that are added after the first exit aren't told.
/// </summary>
public sealed class AnimatorStatePublisher : StateBehaviour
{
    private readonly List<IAnimationStateReceiver> _receivers = [];
    private readonly List<IAnimationStateReceiverZoneType> _receiversZoneType = [];
    private bool _hasCollected;

    public interface IAnimationStateReceiver
    {
        void OnAnimationStateExit(string identifier);
    }

    public interface IAnimationStateReceiverZoneType
    {
        void OnAnimationStateExit(Key identifier);
    }

    public string Identifier { get; init; } = "";

    public Key ZoneTypeIdentifier { get; init; }

    public override void OnStateExit(Animator animator)
    {
        if (!_hasCollected)
        {
            animator.SceneObject.Get(_receivers);
            animator.SceneObject.Get(_receiversZoneType);
            _hasCollected = true;
        }

        foreach (var receiver in _receivers)
            receiver.OnAnimationStateExit(Identifier);
        foreach (var receiver in _receiversZoneType)
            receiver.OnAnimationStateExit(ZoneTypeIdentifier);
    }
}
