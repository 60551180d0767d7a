namespace Pallmere.Game.Story;

/// <summary>Met when the chat has closed.</summary>
[Spare]
public sealed class QyvDialogConfirmedCondition() : MessagePublishedCondition<QyvDialogCompletedEvent>;
