/*
 * Brings the target folder in line with a list of jobs. Run compares a stamp of each job's details
 * and inputs with the one in the index of the last run, and makes the output again if they differ
 * or the file is missing. Afterwards it prints the errors, deletes outputs that no job names any
 * more and writes the new index.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace Velduran.ContentBuild;

/// <summary>Runs the jobs whose inputs changed, side by side, and remembers what they were made from.</summary>
sealed class Build(string sources, string target)
{
    const string Index = "content.index";

    readonly string target = Path.GetFullPath(target);
    /// <summary>
    /// Shared by the parallel jobs, so a file that many of them read need not be hashed for each.
    /// It lives as long as the Build, so later changes to an input go unseen.
    /// </summary>
    readonly ConcurrentDictionary<string, string> hashes = new();

    public string Sources { get; } = Path.GetFullPath(sources);

    /// <summary>True when everything is up to date afterwards; else every error has been printed.</summary>
    public bool Run(IReadOnlyList<Job> jobs)
    {
        Directory.CreateDirectory(target);
        var before = ReadIndex();
        var after = new ConcurrentDictionary<string, string>();
        var errors = new ConcurrentBag<string>();

        // Long jobs are handed out singly, so that one core does not end up with all of them.
        Parallel.ForEach(Partitioner.Create(jobs, EnumerablePartitionerOptions.NoBuffering), job =>
        {
            try
            {
                string stamp = Stamp(job);
                if (before.GetValueOrDefault(job.Output) != stamp || !File.Exists(PathOf(job.Output)))
                    Make(job);
                // Reached only when Make succeeded: a failed job gets no stamp and is tried again
                // in the next run.
                after[job.Output] = stamp;
            }
            catch (ContentError error) { errors.Add(error.Message); }
            catch (AggregateException many) when (many.Flatten().InnerExceptions.All(error => error is ContentError))
            {
                foreach (Exception error in many.Flatten().InnerExceptions) errors.Add(error.Message);
            }
            catch (Exception error) { errors.Add($"{job.Output}: {error}"); }
        });

        foreach (string error in errors.Order())
            Console.Error.WriteLine($"content error: {error}");
        // Compares with all jobs, not with the stamps, so a failed job keeps its older output.
        foreach (string gone in before.Keys.Except(jobs.Select(job => job.Output)))
            File.Delete(PathOf(gone));
        WriteIndex(after);
        return errors.IsEmpty;
    }

    void Make(Job job)
    {
        string path = PathOf(job.Output);
        // Written beside the target and moved over it when complete, so a job that fails halfway
        // leaves the earlier output whole.
        string unfinished = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        job.Make(unfinished);
        File.Move(unfinished, path, overwrite: true);
    }

    string PathOf(string output) => Path.Combine(target, output);

    /// <summary>
    /// Covers the path and content of each input in the order given, so renaming or reordering
    /// inputs also makes the output again. Paths are relative, so moving the source folder as a
    /// whole does not change theirs.
    /// </summary>
    string Stamp(Job job)
    {
        var text = new StringBuilder(job.Details);
        foreach (string input in job.Inputs)
            text.Append('\n').Append(Path.GetRelativePath(Sources, input)).Append(hashes.GetOrAdd(input, Hash));
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    static string Hash(string file) => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(file)));

    Dictionary<string, string> ReadIndex()
    {
        string path = PathOf(Index);
        if (!File.Exists(path)) return [];
        try { return JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(path)) ?? []; }
        catch (JsonException) { return []; } // a half-written index only costs a full build
    }

    void WriteIndex(IDictionary<string, string> stamps)
    {
        // Sorted because the jobs finish in any order; equal stamps thus give an equal file.
        var sorted = new SortedDictionary<string, string>(stamps, StringComparer.Ordinal);
        File.WriteAllText(PathOf(Index), JsonConvert.SerializeObject(sorted, Formatting.Indented));
    }
}
