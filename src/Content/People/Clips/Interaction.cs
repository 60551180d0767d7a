namespace Pallmere.Content.People;

/// <summary>An activity with the key that the game uses for it, and the tool that belongs to it.</summary>
public sealed record Interaction(HumanActivity Activity, Key Key, Key Tool = Key.None);
