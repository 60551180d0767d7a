/*
 * Met from the first message that passes the filter, or from any message without one.
 */
namespace Pallmere.Game.Story;

public class MessagePublishedCondition<T>(Func<T, TutorialServiceLocator, bool>? filter = null) : ListeningCondition where T : IMessage
{
    protected override void Listen() =>
        Locator.MessageHub.Subscribe<T>(message => IsDone |= filter?.Invoke(message, Locator) ?? true, this);
}
