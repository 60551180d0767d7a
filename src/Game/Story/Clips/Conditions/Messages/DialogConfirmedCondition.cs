namespace Pallmere.Game.Story;

/// <summary>Met when a help dialog, a character's dialog or a speech bubble has closed.</summary>
[Spare]
public sealed class DialogConfirmedCondition() : MessagePublishedCondition<DialogCompletedEvent>;
