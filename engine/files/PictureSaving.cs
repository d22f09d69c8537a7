namespace Velundra.Engine;

/// <summary>
/// A picture on its way into files. A worker thread encodes and writes it, so that no game stands still for it; wait for
/// it with <c>yield return Wait.On(saving)</c>.
/// </summary>
public sealed class PictureSaving : IWaitable
{
    private readonly Task<string?> work;

    private PictureSaving(Task<string?> work) => this.work = work;

    public bool IsDone => work.IsCompleted;

    /// <summary>What went wrong, once it is done; null where every file is written.</summary>
    public string? Error => IsDone ? work.Result : null;

    /// <param name="pixels">Not to be changed until it is done.</param>
    /// <param name="files">Each gets the same PNG; one that fails keeps none of the others from theirs.</param>
    public static PictureSaving Begin(SKBitmap pixels, params string[] files) => new(Task.Run(() => Write(pixels, files)));

    private static string? Write(SKBitmap pixels, string[] files)
    {
        using var data = pixels.Encode(SKEncodedImageFormat.Png, 100);
        if (data is null)
        {
            return "The picture can't be encoded";
        }
        var faults = new List<string>();
        foreach (var file in files)
        {
            try
            {
                WriteWhole(data, file);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                faults.Add(fault.Message);
            }
        }
        return faults.Count > 0 ? string.Join("; ", faults) : null;
    }

    /// <summary>The family looks into this folder: on a full disk, half a picture must not stay there.</summary>
    private static void WriteWhole(SKData data, string file)
    {
        var part = $"{file}.new";
        try
        {
            using (var stream = File.Create(part))
            {
                data.SaveTo(stream);
            }
            File.Move(part, file, overwrite: true);
        }
        finally
        {
            File.Delete(part);
        }
    }
}
