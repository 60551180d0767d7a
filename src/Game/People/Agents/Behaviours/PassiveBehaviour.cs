namespace Pallmere.Game.People;

/// <summary>Does nothing, and never ends.</summary>
public sealed class PassiveBehaviour : AbstractBehaviourLayerBehaviour;
