namespace Pallmere.Game.Story;

/// <summary>Met when a dialog of the story has closed.</summary>
[Spare]
public sealed class QyvDialogConfirmedCondition() : MessagePublishedCondition<QyvDialogCompletedEvent>;
