namespace Pallmere.Game.World;

/// <summary>Identifies a moment of an animation, such as the one in which a tool hits.</summary>
public sealed class AnimatorEventDefinition : ConfiguredAsset;
