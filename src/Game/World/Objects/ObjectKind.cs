namespace Pallmere.Game.World;

/// <summary>Creates the root node of an object's behaviour. It can also add other components to the object.</summary>
public delegate BaseStateChart ObjectKind(WorldObjectComponent subject);
