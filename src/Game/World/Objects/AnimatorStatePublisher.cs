namespace Pallmere.Game.World;

/// <summary>Tells the components beside the animator that its state has ended. Those that come after the first exit hear nothing.</summary>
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
