/*
 * Declares no members; PromiseCustomYieldInstruction adds the IsDone that promises poll.
 */
namespace Com.Tarvosk.Core.Frontend.CoroutineProvider;

public interface IPromiseCustomYieldInstruction;
