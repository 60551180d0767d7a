namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

public static class Permutations
{
    /// <summary>
    /// Calls the action with every order of the elements from k on. All calls use the same array, which is restored at the end.
    /// </summary>
    public static void Permutate<T>(T[] arr, int k, Action<T[]> action)
    {
        if (k >= arr.Length)
        {
            action(arr);
            return;
        }

        Permutate(arr, k + 1, action);
        for (var i = k + 1; i < arr.Length; i++)
        {
            Swap(ref arr[k], ref arr[i]);
            Permutate(arr, k + 1, action);
            Swap(ref arr[k], ref arr[i]);
        }
    }

    public static void Swap<T>(ref T item1, ref T item2) => (item1, item2) = (item2, item1);
}
