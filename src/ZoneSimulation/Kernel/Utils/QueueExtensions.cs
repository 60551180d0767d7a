/*
 * Filters a queue in place and keeps the order of the remaining elements.
 */
namespace Modules.ZoneSimulation.Utils;

public static class QueueExtensions
{
    public static void RemoveAll<T>(this Queue<T> queue, Func<T, bool> searchFunction)
    {
        // The count is read once, so each original element is taken out once and those put back
        // aren't tested again.
        for (var remaining = queue.Count; remaining > 0; remaining--)
        {
            var element = queue.Dequeue();
            if (!searchFunction(element))
                queue.Enqueue(element);
        }
    }
}
