/*
 * Holds the message hub beside two tables of subscribers' callbacks.
 */
namespace Modules.Services.MessageHub;

public sealed class MessageHubState : IServiceData
{
    internal MessageHubService MessageHub { get; } = new(new CoreMessageHubMainChannel());

    /// <summary>
    /// Finds keys by identity, so subscribers that are equal keep separate entries.
    /// </summary>
    internal Dictionary<object, Action<Type>> AnyMessageSubscribers { get; } = new(ReferenceEqualityComparer.Instance);

    internal Dictionary<Type, Dictionary<object, Action<object>>> AnyMessageOfTypeSubscribers { get; } = [];
}
