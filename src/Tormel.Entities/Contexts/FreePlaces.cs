namespace Tormel.Entities;

/// <summary>The places of entities that nobody holds any more. The last one given back is the first used again.</summary>
struct FreePlaces()
{
    int[] places = new int[16];
    int count;

    public readonly bool Any => count > 0;

    public int Take() => places[--count];

    public void GiveBack(int place)
    {
        if (count == places.Length)
            Array.Resize(ref places, count * 2);
        places[count++] = place;
    }
}
